/*
 * Plays one piece of music at a time. The timed end and StopBgm both lead to Stop, which empties
 * the source and then reports the end.
 */
#include "framework/audio/AudioPlayerBgmWorker.h"

#include <utility>

#include "framework/audio/PlayClip.h"

namespace Framework {

AudioPlayerBgmWorker::~AudioPlayerBgmWorker() {
  // The wait holds a bare pointer to this object and must not outlive it.
  _finishedCoroutine.Stop();
  if (_audioSource) _audioSource->Destroy();
}

void AudioPlayerBgmWorker::PlayBgm(Engine::SoundClip::Ptr clip, float volume, bool loop, Engine::Action finished) {
  // Left running, the old wait would cut off the new clip. The replaced clip's callback is dropped
  // uncalled.
  _finishedCoroutine.Stop();
  _audioClip = std::move(clip);
  _finished = std::move(finished);
  _finishedCoroutine = PlayClip(_audioSource.Get(), _audioClip, volume, loop, [this] { Stop(); });
}

void AudioPlayerBgmWorker::Stop() {
  if (!_audioClip) return;
  if (_audioSource) _audioSource->SetClip(nullptr);
  _audioClip = nullptr;
  // Taken out before the call, so the handler of music started inside the callback is not wiped
  // afterwards.
  const Engine::Action finished = std::exchange(_finished, nullptr);
  if (finished) finished();
}

void AudioPlayerBgmWorker::StopBgm() {
  _finishedCoroutine.Stop();
  Stop();
}

void AudioPlayerBgmWorker::PauseBgm() {
  if (_audioSource) _audioSource->Pause();
}

void AudioPlayerBgmWorker::ResumeBgm() {
  if (_audioSource) _audioSource->Resume();
}

void AudioPlayerBgmWorker::SetVolume(float volume) {
  if (_audioSource) _audioSource->SetVolume(volume);
}

}  // namespace Framework
