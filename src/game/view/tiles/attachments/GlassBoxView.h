#pragma once

#include "engine/motion/Animator.h"
#include "framework/pool/RecyclableMono.h"

namespace GameCore {
class TileData;
}

namespace GameView {

class GlassBoxKeyView;

// A glass box over a tile, which a key opens; then it goes back to its pool.
class GlassBoxView : public Framework::RecyclableMono {
 public:
  // start: of the key, in the world. finished: when the key is in the box, which vanishes after that.
  void Play(Engine::Vec2 start, const GameCore::TileData& blocker, Engine::Action finished);

  Framework::RecyclablePoolName GetPoolId() const override { return Framework::RecyclablePoolName::GlassBoxPool; }
  void OnRecyclableRecycled() override;
  static void Describe(Engine::TypeBuilder<GlassBoxView>& type);

 private:
  void OnKeyArrived();
  void AnimationFinished();

  Engine::Ref<Engine::Animator> _animator;
  Engine::Ref<GlassBoxKeyView> _glassBoxKeyView;
  Engine::Ref<Engine::Node> _bgView;        // the box, hidden until the key is there
  Engine::Ref<Engine::Node> _keyTransform;  // the keyhole
  Engine::Action _finished;
};

}  // namespace GameView
