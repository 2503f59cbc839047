#pragma once

#include "engine/base/Vec2.h"
#include "engine/motion/Animator.h"
#include "engine/text/TextView.h"
#include "game/view/widgets/top/CorePlayOneCoin.h"
#include "game/view/widgets/top/ILeftTopComponent.h"

namespace GameView {

// Counts the coins that the tiles of a level drop.
class CorePlayCoin : public Engine::Component, public ILeftTopComponent {
 public:
  // A coin flies from a point of the world to the counter, which shows the number when it arrives.
  void Play(int number, Engine::Vec2 from, Engine::Action finished);
  void SetCoinNumber(int number);

  Engine::Node* GetSceneObject() override { return Owner(); }
  int GetPriority() const override { return Coin; }
  bool CanShow() override;
  void Reset() override { SetCoinNumber(0); }

  static void Describe(Engine::TypeBuilder<CorePlayCoin>& type);

 private:
  void Arrive(int number, const Engine::Action& finished);

  Engine::Ref<Engine::Animator> _wholeCoinLayer;
  Engine::Ref<Engine::TextView> _coinNumber;
  Engine::Ref<CorePlayOneCoin> _oneFlyCoin;  // copied for each flight
};

}  // namespace GameView
