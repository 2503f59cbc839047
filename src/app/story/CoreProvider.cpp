/*
 * Passes the story's wishes for sound, vibration, texts and the click mask on to the game's
 * managers. Nothing is stored here, so the player's settings stay with those managers. The
 * managers must be ready before the story makes its first call.
 */
#include "app/story/CoreProvider.h"

#include "framework/audio/AudioManager.h"
#include "framework/audio/AudioOppotunityConst.h"
#include "framework/popup/FullScreenClickMask.h"
#include "framework/vibration/VibrationManager.h"
#include "framework/vibration/VibrationUtil.h"
#include "remote/config/LanguageManager.h"
#include "uikit/download/StreamFileHelper.h"

namespace App {

using Framework::AudioManager;
using Framework::FullScreenClickMask;

std::map<std::string, std::string> CoreProvider::StreamFiles() {
  return UiKit::StreamFileHelper::GetConfig().MainStory;
}

// Pauses and resumes the music rather than stopping it.
void CoreProvider::ToggleBgm(bool isOn) {
  isOn ? AudioManager::Instance().ResumeBgm() : AudioManager::Instance().PauseBgm();
}

// A click is heard and felt: the entrance has a sound of its own, other sources share
// "button_click", and a weak vibration goes with both. InitAudio loads the two sounds ahead.
void CoreProvider::PlayClickEffect(ClickSource source) {
  AudioManager::Instance().PlayWithKey(source == ClickSource::Entrance ? "button_click02" : "button_click");
  PlayVibration(false);
}

void CoreProvider::ShowClickMask(bool isShown) {
  isShown ? FullScreenClickMask::Instance()->Show() : FullScreenClickMask::Instance()->Hide();
}

std::string CoreProvider::GetTextWithId(int id, const std::string& otherwise) {
  return Remote::LanguageManager::Instance().GetTextWithId(id, otherwise);
}

// The volume has no name because it isn't used.
void CoreProvider::PlaySound(const Engine::SoundClip::Ptr& clip, bool isLooping, float) {
  AudioManager::Instance().PlaySound(clip, isLooping);
}

void CoreProvider::StopSound(const Engine::SoundClip::Ptr& clip) { AudioManager::Instance().StopSound(clip); }

// The story chooses just between strong and weak; VibrationUtil turns that into a type for the
// device.
void CoreProvider::PlayVibration(bool isStrong) {
  using Framework::VibrationUtil;
  Framework::VibrationManager::Instance().PlayVibration(isStrong ? VibrationUtil::GetStrongType()
                                                                 : VibrationUtil::GetWeakType());
}

}  // namespace App
