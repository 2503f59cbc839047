/*
 * Activates and plays the effects whose PlayOnEvent equals the incoming event, skipping entries
 * without a target. The item id is ignored, so any item's event of that kind counts.
 */
#include "story/scene/effects/ParticleTrigger.h"

#include "engine/scene/Node.h"

namespace Story {

void ParticleTrigger::OnEvent(SceneEvent sceneEvent, int) {
  if (sceneEvent == SceneEvent::ItemLive && !Owner()->ActiveInTree()) return;
  for (const ParticleParams& effect : effects) {
    if (effect.PlayOnEvent != sceneEvent || !effect.target) continue;
    effect.target->Owner()->SetActive(true);
    effect.target->Play();
  }
}

void ParticleTrigger::Describe(Engine::TypeBuilder<ParticleTrigger>& type) {
  type.Members<&ParticleTrigger::effects>();
}

}  // namespace Story
