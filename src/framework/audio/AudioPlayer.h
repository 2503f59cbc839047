#pragma once

#include <deque>
#include <map>
#include <memory>
#include <mutex>

#include "framework/audio/AudioPlayerBgmWorker.h"
#include "framework/audio/AudioPlayerWorker.h"
#include "framework/pattern/ComponentSingleton.h"

namespace Framework {

// Owns all sound and music channels. Idle sound channels are used again in turn; of one clip the oldest copy makes
// room for a fifth.
class AudioPlayer : public ComponentSingleton<AudioPlayer> {
 public:
  static constexpr size_t MaxAudioSourceCount = 4;
  static constexpr int32_t AudioPlayerNotPlayed = -1;

  // The token by which the sound can be stopped; AudioPlayerNotPlayed without a clip.
  int32_t PlayAudio(const Engine::SoundClip::Ptr& clip, bool loop, float volume);
  void StopAudio(int32_t token);
  void StopAudio(const Engine::SoundClip::Ptr& clip);  // every copy
  bool IsPlayAudio(const Engine::SoundClip::Ptr& clip) const;

  // Music, one channel for each key. Playing again on a key starts from the beginning.
  void PlayBgm(const Engine::SoundClip::Ptr& clip, float volume, bool loop, const std::string& bgmKey);
  void StopBgm(const std::string& bgmKey);
  void PauseBgm(const std::string& bgmKey) { BgmWorker(bgmKey).PauseBgm(); }
  void ResumeBgm(const std::string& bgmKey) { BgmWorker(bgmKey).ResumeBgm(); }
  void StopAllBgm();
  void SetBgmVolume(const std::string& bgmKey, float volume) { BgmWorker(bgmKey).SetVolume(volume); }

  // After the largest number less one, counting goes on from 0.
  static int32_t NextToken(int32_t token);

 private:
  int32_t GetUniqueToken();
  void ReuseAudioSource(const std::string& key, int32_t uniqueToken, AudioPlayerWorker* worker);
  AudioPlayerBgmWorker& BgmWorker(const std::string& bgmKey);

  std::vector<std::unique_ptr<AudioPlayerWorker>> _allWorkers;
  std::map<std::string, std::vector<AudioPlayerWorker*>> _countDictionary;  // by clip name, oldest first
  std::map<int32_t, AudioPlayerWorker*> _workers;                           // by token
  std::deque<AudioPlayerWorker*> _unusingQueue;
  std::map<std::string, std::unique_ptr<AudioPlayerBgmWorker>> _bgmWorkers;
  std::mutex _tokenLockObject;
  int32_t _nowToken = 0;
};

}  // namespace Framework
