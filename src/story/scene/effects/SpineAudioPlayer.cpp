/*
 * Subscribes to the named events of the Animator on the same object and plays the sounds
 * configured for each name, together with a vibration. One event can start several entries, since
 * the search goes on after a match. Without an Animator nothing is subscribed.
 */
#include "story/scene/effects/SpineAudioPlayer.h"

#include "engine/motion/Animator.h"
#include "engine/scene/Node.h"
#include "kit/story/MainStoryRepository.h"
#include "story/core/MainStoryLog.h"

namespace Story {

using App::MainStoryRepository;

void SpineAudioPlayer::OnStart() {
  if (auto* character = Owner()->Get<Engine::Animator>()) {
    character->Called.Add(Engine::Bind(this, &SpineAudioPlayer::HandleEvent));
  }
}

void SpineAudioPlayer::HandleEvent(const std::string& event) {
  for (SpineAudioParams& audio : targetAudio) {
    if (audio.eventName != event || audio.LimitCount == 0) continue;
    // An entry that starts with 2 goes to 1, then 0, and is skipped from then on; a negative one
    // is not counted down and never runs out.
    if (audio.LimitCount > 0) --audio.LimitCount;
    MainStoryRepository::CoreProvider().PlaySound(audio.target, false, 1);
    MainStoryRepository::CoreProvider().PlayVibration(true);
    MainStoryLog::Log("【Test】>>> Token ， {" + Engine::Value(audio.VolumeNormalize()).ToText() + "}");
  }
}

void SpineAudioPlayer::OnDestroyed() {
  // Stops the sounds so that they do not outlast the object that started them.
  for (const SpineAudioParams& audio : targetAudio) MainStoryRepository::CoreProvider().StopSound(audio.target);
}

void SpineAudioParams::Describe(Engine::TypeBuilder<SpineAudioParams>& type) {
  type.Member("target", &SpineAudioParams::target);
  type.Member("volumePercent", &SpineAudioParams::volumePercent);
  type.Member("LimitCount", &SpineAudioParams::LimitCount);
  type.Member("eventName", &SpineAudioParams::eventName);
}

void SpineAudioPlayer::Describe(Engine::TypeBuilder<SpineAudioPlayer>& type) {
  type.Members<&SpineAudioPlayer::targetAudio>();
}

}  // namespace Story
