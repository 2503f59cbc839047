/*
 * Matches each scene event against a list of sounds, plays those that fit, and stops the list when
 * the object is destroyed, or disabled after ItemLive was taken.
 */
#include "story/scene/effects/AudioTrigger.h"

#include "engine/scene/Node.h"
#include "kit/story/MainStoryRepository.h"

namespace Story {

using App::MainStoryRepository;

void AudioTrigger::OnEvent(SceneEvent sceneEvent, int) {
  if (sceneEvent == SceneEvent::ItemLive) {
    // Coming while the object is hidden, ItemLive leaves the flag unset, so a later one can still
    // play.
    if (!Owner()->ActiveInTree() || _itemLiveTriggerd) return;
    _itemLiveTriggerd = true;
  }
  App::ICoreProvider& core = MainStoryRepository::CoreProvider();
  for (const AudioParams& audio : targetAudio) {
    if (audio.PlayOnEvent != sceneEvent) continue;
    // A looping sound starts only if it is not running yet, whatever its Times; a single one needs
    // Times of at least 1.
    const bool isWanted = audio.Loop ? !core.IsPlayAudio(audio.target) : audio.Times >= 1;
    if (isWanted) core.PlaySound(audio.target, audio.Loop, audio.VolumeNormalize());
  }
}

void AudioTrigger::OnDisabled() {
  if (_itemLiveTriggerd) StopAll();
}

void AudioTrigger::StopAll() {
  for (const AudioParams& audio : targetAudio) MainStoryRepository::CoreProvider().StopSound(audio.target);
}

void AudioTrigger::Describe(Engine::TypeBuilder<AudioTrigger>& type) { type.Members<&AudioTrigger::targetAudio>(); }

}  // namespace Story
