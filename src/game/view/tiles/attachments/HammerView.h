#pragma once

#include "engine/motion/Animator.h"
#include "engine/motion/TweenComponent.h"
#include "framework/pool/RecyclableMono.h"

namespace GameCore {
class TileData;
}

namespace GameView {

// A hammer that flies to a stone and strikes it, then goes back to its pool.
class HammerView : public Framework::RecyclableMono {
 public:
  // From where it is. hit: when it strikes.
  void Play(const GameCore::TileData& blocker, Engine::Action hit);

  Framework::RecyclablePoolName GetPoolId() const override { return Framework::RecyclablePoolName::HammerViewPool; }
  void OnRecyclableRecycled() override;
  static void Describe(Engine::TypeBuilder<HammerView>& type);

 private:
  void FlyAnimationFinished();
  void HammerTileDisappear();
  void HammerAnimationFinished();

  Engine::Ref<Engine::TweenComponent> _flyTweenAnimation;
  Engine::Ref<Engine::TweenComponent> _scaleTweenAnimation;
  Engine::Ref<Engine::Animator> _animator;
  float _flySpeed = 14;  // units a second
  Engine::Action _tileDisappear;
};

}  // namespace GameView
