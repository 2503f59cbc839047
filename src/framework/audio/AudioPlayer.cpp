/*
 * Plays sounds on pooled channels and music on one channel per key. A sound takes the front idle
 * channel, or a new one if none is idle, and is entered under its token and under its clip's name.
 * When it ends or is stopped, the channel calls ReuseAudioSource, which removes both entries and
 * queues the channel again.
 */
#include "framework/audio/AudioPlayer.h"

#include <limits>

namespace Framework {

using Engine::SoundClip;
using Engine::SoundSource;

int32_t AudioPlayer::NextToken(int32_t token) {
  // The maximum itself is skipped: max - 2 gives max - 1, and max - 1 gives 0. Counting up from 0
  // therefore never yields AudioPlayerNotPlayed.
  return token + 1 == std::numeric_limits<int32_t>::max() ? 0 : token + 1;
}

int32_t AudioPlayer::GetUniqueToken() {
  std::lock_guard lock(_tokenLockObject);
  return _nowToken = NextToken(_nowToken);
}

int32_t AudioPlayer::PlayAudio(const SoundClip::Ptr& clip, bool loop, float volume) {
  if (!clip) return AudioPlayerNotPlayed;
  auto& copies = _countDictionary[clip->Name()];
  // The stop calls ReuseAudioSource, which erases the oldest worker from this same list and queues
  // its channel before the check below. Four copies become three, and the new one makes four
  // again.
  if (copies.size() >= MaxAudioSourceCount) copies.front()->StopPlayAudio();
  if (_unusingQueue.empty()) {
    _allWorkers.push_back(std::make_unique<AudioPlayerWorker>(Owner()->AddComponent<SoundSource>()));
    _unusingQueue.push_back(_allWorkers.back().get());
  }
  AudioPlayerWorker* worker = _unusingQueue.front();
  _unusingQueue.pop_front();
  const int32_t token = GetUniqueToken();
  _workers[token] = worker;
  copies.push_back(worker);
  // The entries above have to exist before this call, because the worker's end callback removes
  // them.
  worker->PlayAudio(token, clip, loop, volume, Engine::Bind(this, &AudioPlayer::ReuseAudioSource));
  return token;
}

void AudioPlayer::ReuseAudioSource(const std::string& key, int32_t uniqueToken, AudioPlayerWorker* worker) {
  std::erase(_countDictionary[key], worker);
  _workers.erase(uniqueToken);
  _unusingQueue.push_back(worker);
}

void AudioPlayer::StopAudio(int32_t token) {
  const auto found = _workers.find(token);
  if (found != _workers.end()) found->second->StopPlayAudio();
}

void AudioPlayer::StopAudio(const SoundClip::Ptr& clip) {
  if (!clip) return;
  // A copy of the list, since each stop erases its worker from the stored one during the loop.
  const auto copies = _countDictionary[clip->Name()];
  for (AudioPlayerWorker* worker : copies) worker->StopPlayAudio();
}

bool AudioPlayer::IsPlayAudio(const SoundClip::Ptr& clip) const {
  const auto found = clip ? _countDictionary.find(clip->Name()) : _countDictionary.end();
  return found != _countDictionary.end() && !found->second.empty();
}

AudioPlayerBgmWorker& AudioPlayer::BgmWorker(const std::string& bgmKey) {
  // A new key starts with a null pointer, which is filled here; pausing or setting the volume of
  // an unknown key thus creates its channel too.
  auto& worker = _bgmWorkers[bgmKey];
  if (!worker) worker = std::make_unique<AudioPlayerBgmWorker>(Owner()->AddComponent<SoundSource>());
  return *worker;
}

void AudioPlayer::PlayBgm(const SoundClip::Ptr& clip, float volume, bool loop, const std::string& bgmKey) {
  if (clip) BgmWorker(bgmKey).PlayBgm(clip, volume, loop, nullptr);
}

void AudioPlayer::StopBgm(const std::string& bgmKey) {
  BgmWorker(bgmKey).StopBgm();
  _bgmWorkers.erase(bgmKey);
}

void AudioPlayer::StopAllBgm() {
  for (const auto& [key, worker] : _bgmWorkers) worker->StopBgm();
  _bgmWorkers.clear();
}

}  // namespace Framework
