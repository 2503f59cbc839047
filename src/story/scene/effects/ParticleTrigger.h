#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "story/scene/effects/EffectsParams.h"
#include "story/scene/effects/IEventObserver.h"

namespace Story {

// Shows and plays particles at the scene's events; at `ItemLive` only while its own object is visible.
class ParticleTrigger : public Engine::Component, public IEventObserver {
 public:
  void OnEvent(SceneEvent sceneEvent, int itemId) override;
  static void Describe(Engine::TypeBuilder<ParticleTrigger>& type);

 private:
  std::vector<ParticleParams> effects;
};

}  // namespace Story
