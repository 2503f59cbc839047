/*
 * Declares a corner counter whose sum grows by tiles times a multiplier, and which TopView chooses
 * and resets through ILeftTopComponent.
 */
#pragma once

#include "engine/motion/Animator.h"
#include "engine/text/TextView.h"
#include "game/view/widgets/top/ILeftTopComponent.h"

namespace GameView {

// Counts the matched tiles while a live event collects them.
class CorePlayTiles : public Engine::Component, public ILeftTopComponent {
 public:
  // Does nothing while IsShowing is false.
  void OnTilesCollected(int count);

  Engine::Node* GetSceneObject() override { return Owner(); }
  int GetPriority() const override { return Tiles; }
  bool CanShow() override;
  void Reset() override;

  static void Describe(Engine::TypeBuilder<CorePlayTiles>& type);

 private:
  void SetTilesNumber();

  Engine::Ref<Engine::TextView> _tilesNumber;
  Engine::Ref<Engine::Animator> _animator;
  // Already multiplied.
  int _tiles = 0;
  // Stays 1 until Reset, and is 1 again when Reset finds no event.
  int _multiplier = 1;
};

}  // namespace GameView
