#pragma once

#include "engine/motion/Animator.h"
#include "framework/component/AnimatorCallback.h"
#include "framework/pool/RecyclableMono.h"

namespace GameView {

// The magnet that pulls tiles out of the board; at its end it goes back to its pool.
class MagnetView : public Framework::RecyclableMono {
 public:
  void Play(Engine::Action finished);
  void SetIconPoint(Engine::Vec2 point);  // so that the magnet's picture is at this height of the world

  Framework::RecyclablePoolName GetPoolId() const override { return Framework::RecyclablePoolName::MagnetPool; }
  void OnRecyclableRecycled() override;
  static void Describe(Engine::TypeBuilder<MagnetView>& type);

 private:
  Engine::Ref<Engine::Animator> _animator;
  Engine::Ref<Framework::AnimatorCallback> _animatorCallback;
  Engine::Ref<Engine::Node> _magnetIcon;
};

// The one of the super magnet.
class SuperMagnetView : public MagnetView {
 public:
  Framework::RecyclablePoolName GetPoolId() const override { return Framework::RecyclablePoolName::SuperMagnetPool; }
  static void Describe(Engine::TypeBuilder<SuperMagnetView>& type);
};

}  // namespace GameView
