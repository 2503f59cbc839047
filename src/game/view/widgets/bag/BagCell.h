#pragma once

#include "engine/motion/Particles.h"
#include "kit/animation/Steps.h"

namespace GameView {

// A slot of the bar, with what happens on it when its tile is matched.
class BagCell : public Engine::Component {
 public:
  void PlayExplodeParticle(float delay);
  void PlayFlowerCollectAni(float delay);  // a live event takes the tile

  static void Describe(Engine::TypeBuilder<BagCell>& type);

 private:
  Engine::Ref<Engine::Particles> _explodeParticle;
  Engine::Ref<App::AnimationScriptAnimator> _flowerCollectAni;
};

}  // namespace GameView
