#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/base/Delegate.h"
#include "engine/base/OrderedMap.h"
#include "engine/base/Tracked.h"
#include "engine/sound/SoundClip.h"
#include "foundation/pattern/Singleton.h"

namespace Foundation {
struct EventParam;
}

namespace Framework {

// Plays sounds and background music by key, as the player's switches allow.
class AudioManager : public Foundation::Singleton<AudioManager>, public Engine::Tracked {
 public:
  static constexpr const char* BaseAudioPath = "Assets/AddressableResources/Audio";
  using AudioConfig = Engine::OrderedMap<std::string, std::string>;  // key to file name, without folder and ending
  using Callback = Engine::Action;

  AudioManager();

  // Volumes from 0 to 1. Plays nothing yet.
  void Init(bool soundSwitch, std::string soundKey, float soundVolume, bool musicSwitch, std::string musicKey,
            float musicVolume, AudioConfig audioConfig);

  // Loads what is not there yet, then calls back once. Keys without a file and failed loads count as done.
  void LoadAudioResources(const std::vector<std::string>& audioKeys, Callback allFinished);
  void LoadResidentResources(const std::vector<std::string>& audioKeys, Callback callback);
  void LoadCorePlayResources(const std::vector<std::string>& audioKeys, Callback callback);
  // Makes it the current music, and starts it once it is there.
  void LoadBGM(const std::string& bgmName, Callback callback);

  void PlayWithKey(const std::string& key, bool isBGM = false);
  // The music steps back for it.
  void PlayOverMusic(const std::string& key);
  void PlaySound(const Engine::SoundClip::Ptr& clip, bool loop);
  void StopSound(const Engine::SoundClip::Ptr& clip);  // every copy

  void StopBGM(const std::string& musicKey);
  void PauseBgm(const std::string& musicKey);
  void ResumeBgm(const std::string& musicKey);
  void PauseBgm() { PauseBgm(_bgmName); }
  void ResumeBgm() { ResumeBgm(_bgmName); }
  void StopAllBgm();
  void SetBgmVolume(const std::string& musicKey, float volume);
  // Leads the volume of a music from one value to another; delay and duration in seconds.
  void AudioGradientChange(const std::string& audioKey, float startValue, float endValue, float duration, float delay,
                           Callback finishAction);

  bool IsPlayerSoundOn() const { return _isPlayerSoundOn; }
  bool IsPlayerMusicOn() const { return _isPlayerMusicOn; }

 private:
  void LoadAudioResource(const std::string& key, Callback finished);
  void OnBGMStatusChanged();
  void OnApplicationSwitchStateChanged(const Foundation::EventParam* param);

  float _musicVolume = 0;
  float _soundVolume = 0;
  std::map<std::string, Engine::SoundClip::Ptr> _audioClips;
  bool _isPlayerSoundOn = false;
  bool _isPlayerMusicOn = false;
  std::string _soundKey;
  std::string _musicKey;
  std::string _bgmName;
  AudioConfig _audioConfig;
};

}  // namespace Framework
