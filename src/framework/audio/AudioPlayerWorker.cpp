/*
 * Runs one sound at a time. The timed end and StopPlayAudio both lead to Stop, which hands the
 * channel back to its owner.
 */
#include "framework/audio/AudioPlayerWorker.h"

#include <utility>

#include "framework/audio/PlayClip.h"

namespace Framework {

void AudioPlayerWorker::PlayAudio(int32_t token, Engine::SoundClip::Ptr clip, bool loop, float volume,
                                  Finished finished) {
  _token = token;
  _audioClip = std::move(clip);
  _finished = std::move(finished);
  _finishedCoroutine = PlayClip(_audioSource.Get(), _audioClip, volume, loop, [this] { Stop(); });
}

void AudioPlayerWorker::StopPlayAudio() {
  _finishedCoroutine.Stop();
  Stop();
}

void AudioPlayerWorker::Stop() {
  if (_audioSource) _audioSource->SetClip(nullptr);
  // Clip and callback are cleared before the call, so the channel is already idle when its owner
  // queues it, and a second Stop reports nothing.
  const Engine::SoundClip::Ptr clip = std::exchange(_audioClip, nullptr);
  const Finished finished = std::exchange(_finished, nullptr);
  if (clip && finished) finished(clip->Name(), _token, this);
}

}  // namespace Framework
