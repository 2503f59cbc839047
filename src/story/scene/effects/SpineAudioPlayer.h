#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/sound/SoundClip.h"

namespace Story {

// A sound for the events of one name.
struct SpineAudioParams {
  Engine::SoundClip::Ptr target;
  float volumePercent = 100;
  int LimitCount = -1;  // how many times it plays; below 0: always
  std::string eventName;

  float VolumeNormalize() const { return volumePercent / 100; }
  static void Describe(Engine::TypeBuilder<SpineAudioParams>& type);
};

// Turns the named events of the character on its object into sounds.
class SpineAudioPlayer : public Engine::Component {
 public:
  void OnStart() override;
  void OnDestroyed() override;
  static void Describe(Engine::TypeBuilder<SpineAudioPlayer>& type);

 private:
  void HandleEvent(const std::string& event);

  std::vector<SpineAudioParams> targetAudio;
};

}  // namespace Story
