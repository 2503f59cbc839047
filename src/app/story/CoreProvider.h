/*
 * Declares the game's side of the story's basic services.
 */
#pragma once

#include "kit/story/ICoreProvider.h"

namespace App {

// The story calls these methods through ICoreProvider, so it needs no knowledge of the game's
// managers. The object has no fields and can be shared.
class CoreProvider : public ICoreProvider {
 public:
  std::map<std::string, std::string> StreamFiles() override;
  void ToggleBgm(bool isOn) override;
  void PlayClickEffect(ClickSource source) override;
  // A plain switch, not a counter kept here.
  void ShowClickMask(bool isShown) override;
  std::string GetTextWithId(int id, const std::string& otherwise) override;
  void PlaySound(const Engine::SoundClip::Ptr& clip, bool isLooping, float volume) override;  // at the game's volume
  void StopSound(const Engine::SoundClip::Ptr& clip) override;
  void PlayVibration(bool isStrong) override;
};

}  // namespace App
