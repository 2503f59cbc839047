#pragma once

#include "engine/draw/CanvasBox.h"
#include "engine/draw/GroupAlpha.h"
#include "engine/draw/SpriteView.h"
#include "engine/motion/Particles.h"
#include "engine/motion/Sequence.h"

namespace Story {

// Shows a repaired item between turning lights and lets it fly to its place:
//   repair->SetUI(pixel, size, target);
//   repair->ShowFinishAnim(faded, completed, moved);
class RepairAnim : public Engine::Component {
 public:
  // The next broken item of the scene on the screen; without one, its template's picture. endScreenPos: where it flies
  // to, in pixels; endSize: its size there; targetRect: what it hits there.
  void SetUI(Engine::Vec2 endScreenPos, Engine::Vec2 endSize, Engine::CanvasBox* targetRect);
  // onFadeComplete: at the start; onMoveComplete: it has arrived.
  void ShowFinishAnim(const Engine::Action& onFadeComplete, Engine::Action onComplete, Engine::Action onMoveComplete);

  void OnDestroyed() override { _sequence.Kill(); }
  static void Describe(Engine::TypeBuilder<RepairAnim>& type);

 private:
  void SetUIStartUI();
  Engine::Sequence CenterLight();
  Engine::Sequence BackLight();
  Engine::Sequence Ring();
  Engine::Sequence Item(Engine::Action onMoveComplete);
  void Arrive();
  void Leave();

  Engine::Ref<Engine::CanvasBox> _repairObjectRect;
  Engine::Ref<Engine::SpriteView> _repairObjectImg;
  Engine::Ref<Engine::SpriteView> _backLightImage;
  Engine::Ref<Engine::SpriteView> _centerLightImage;
  Engine::Ref<Engine::SpriteView> _ringImage;
  Engine::Ref<Engine::Particles> _appearParticleSystem;
  Engine::Ref<Engine::Particles> _endParticleSystem;
  Engine::Ref<Engine::GroupAlpha> _canvasGroup;

  Engine::Vec2 _endScreenPos;
  Engine::Vec2 _endPos;  // the same beside the item
  Engine::Vec2 _lastSize;
  Engine::Ref<Engine::CanvasBox> _targetRect;
  Engine::Vec2 _targetStartPivot;
  Engine::Vec2 _targetStartLocalPos;
  Engine::Tween _sequence;
};

}  // namespace Story
