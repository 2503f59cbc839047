/*
 * Keeps the sound and music switches, the volumes and the loaded clips, and passes requests on to
 * the AudioPlayer. The loading methods look up a key's file and fill the clip map, from which
 * PlayWithKey takes what it hands to the player. Starting a sound or music asks its switch first,
 * while stopping, pausing and volume changes go through regardless. A changed switch arrives as an
 * event, and for music it starts or stops the current piece.
 */
#include "framework/audio/AudioManager.h"

#include <memory>

#include "engine/base/MainThread.h"
#include "engine/motion/Tween.h"
#include "foundation/events/EventBus.h"
#include "framework/audio/AudioPlayer.h"

namespace Framework {

using Engine::SoundClip;

namespace {
// There is none any more while the application ends.
template <class Call>
void WithPlayer(Call call) {
  if (AudioPlayer* player = AudioPlayer::Instance()) call(*player);
}
}  // namespace

AudioManager::AudioManager() {
  Foundation::EventBus::AddListener(Foundation::EventBusConst::ApplicationSwitchChange,
                                    Engine::Bind(this, &AudioManager::OnApplicationSwitchStateChanged));
}

// Has to come before loading: until then the file table is empty, and each key would count as done
// without a clip.
void AudioManager::Init(bool soundSwitch, std::string soundKey, float soundVolume, bool musicSwitch,
                        std::string musicKey, float musicVolume, AudioConfig audioConfig) {
  _isPlayerSoundOn = soundSwitch;
  _soundKey = std::move(soundKey);
  _soundVolume = soundVolume;
  _isPlayerMusicOn = musicSwitch;
  _musicKey = std::move(musicKey);
  _musicVolume = musicVolume;
  _audioConfig = std::move(audioConfig);
}

void AudioManager::LoadAudioResources(const std::vector<std::string>& audioKeys, Callback allFinished) {
  if (audioKeys.empty()) {
    if (allFinished) allFinished();
    return;
  }
  // Starts at the full number, since a key already loaded reports back within the loop below. With
  // 3 keys, one of them loaded, it goes to 2 at once and reaches 0 when the last posted load is
  // through.
  const auto left = std::make_shared<size_t>(audioKeys.size());
  for (const std::string& key : audioKeys) {
    LoadAudioResource(key, [left, allFinished] {
      if (--*left == 0 && allFinished) allFinished();
    });
  }
}

void AudioManager::LoadResidentResources(const std::vector<std::string>& audioKeys, Callback callback) {
  LoadAudioResources(audioKeys, std::move(callback));
}

void AudioManager::LoadCorePlayResources(const std::vector<std::string>& audioKeys, Callback callback) {
  LoadAudioResources(audioKeys, std::move(callback));
}

void AudioManager::LoadAudioResource(const std::string& key, Callback finished) {
  const std::string* file = _audioConfig.Find(key);
  if (!file || _audioClips.contains(key)) return finished();
  const std::string address = std::string(BaseAudioPath) + "/" + *file + ".mp3";
  // Runs later, so it takes copies of the strings and checks whether the manager still exists; if
  // not, finished is not called.
  Engine::MainThread::Post([manager = Engine::Ref<AudioManager>(this), key, address, finished] {
    if (!manager) return;
    // A failed load leaves no entry, so the next request for the key tries again.
    if (const SoundClip::Ptr clip = SoundClip::Named(address)) manager->_audioClips[key] = clip;
    finished();
  });
}

void AudioManager::LoadBGM(const std::string& bgmName, Callback callback) {
  // Set before the load, because OnBGMStatusChanged reads it on completion. With the music switch
  // off the clip is loaded all the same, ready for when it is turned on.
  _bgmName = bgmName;
  LoadAudioResource(bgmName, Engine::Bind(this, [this, callback = std::move(callback)] {
                      OnBGMStatusChanged();
                      if (callback) callback();
                    }));
}

void AudioManager::PlayWithKey(const std::string& key, bool isBGM) {
  const auto found = _audioClips.find(key);
  const SoundClip::Ptr clip = found == _audioClips.end() ? nullptr : found->second;
  if (!isBGM) return PlaySound(clip, false);
  if (_isPlayerMusicOn) WithPlayer([&](AudioPlayer& player) { player.PlayBgm(clip, _musicVolume, true, key); });
}

void AudioManager::PlayOverMusic(const std::string& key) {
  PlayWithKey(key);
  constexpr float Seconds = 0.8f, Delay = 1.2f;
  // With a music volume of 0.6, it drops to 0.3 at once, stays there for 1.2 s and is back at 0.6
  // after another 0.8 s.
  if (_isPlayerSoundOn) AudioGradientChange(_bgmName, _musicVolume / 2, _musicVolume, Seconds, Delay, nullptr);
}

void AudioManager::PlaySound(const SoundClip::Ptr& clip, bool loop) {
  if (_isPlayerSoundOn) WithPlayer([&](AudioPlayer& player) { player.PlayAudio(clip, loop, _soundVolume); });
}

void AudioManager::StopSound(const SoundClip::Ptr& clip) {
  WithPlayer([&](AudioPlayer& player) { player.StopAudio(clip); });
}

void AudioManager::StopBGM(const std::string& musicKey) {
  WithPlayer([&](AudioPlayer& player) { player.StopBgm(musicKey); });
}

void AudioManager::PauseBgm(const std::string& musicKey) {
  WithPlayer([&](AudioPlayer& player) { player.PauseBgm(musicKey); });
}

void AudioManager::ResumeBgm(const std::string& musicKey) {
  WithPlayer([&](AudioPlayer& player) { player.ResumeBgm(musicKey); });
}

void AudioManager::StopAllBgm() {
  WithPlayer([&](AudioPlayer& player) { player.StopAllBgm(); });
}

void AudioManager::SetBgmVolume(const std::string& musicKey, float volume) {
  WithPlayer([&](AudioPlayer& player) { player.SetBgmVolume(musicKey, volume); });
}

void AudioManager::AudioGradientChange(const std::string& audioKey, float startValue, float endValue, float duration,
                                       float delay, Callback finishAction) {
  SetBgmVolume(audioKey, startValue);
  // Holds its own copy of the key, so the change stays with this music even if _bgmName moves on.
  const auto show = [this, audioKey](float volume) { SetBgmVolume(audioKey, volume); };
  Engine::Tween::Number(startValue, endValue, duration, Engine::Bind(this, show))
      .Delay(delay)
      .OnComplete(std::move(finishAction));
}

void AudioManager::OnBGMStatusChanged() {
  if (_isPlayerMusicOn) {
    PlayWithKey(_bgmName, true);
  } else {
    StopAllBgm();
  }
}

void AudioManager::OnApplicationSwitchStateChanged(const Foundation::EventParam* param) {
  // Null for a missing parameter or one of another type; such events are ignored.
  const auto* change = dynamic_cast<const Foundation::GenericEventParam<std::string, bool>*>(param);
  if (!change) return;
  if (change->P1 == _soundKey) {
    // Applies to sounds started from now on; nothing here stops those still playing.
    _isPlayerSoundOn = change->P2;
  } else if (change->P1 == _musicKey) {
    _isPlayerMusicOn = change->P2;
    OnBGMStatusChanged();
  }
}

}  // namespace Framework
