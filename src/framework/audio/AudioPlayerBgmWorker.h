/*
 * Declares a music channel that ties a source to its current clip and to the wait for that clip's
 * end.
 */
#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Routine.h"
#include "engine/sound/SoundSource.h"

namespace Framework {

// One music channel.
class AudioPlayerBgmWorker {
 public:
  explicit AudioPlayerBgmWorker(Engine::SoundSource* source) : _audioSource(source) {}
  ~AudioPlayerBgmWorker();

  void PlayBgm(Engine::SoundClip::Ptr clip, float volume, bool loop, Engine::Action finished);
  void StopBgm();
  void PauseBgm();
  void ResumeBgm();
  void SetVolume(float volume);

 private:
  void Stop();

  Engine::Ref<Engine::SoundSource> _audioSource;
  // Null while idle; Stop relies on this to do nothing a second time.
  Engine::SoundClip::Ptr _audioClip;
  Engine::Action _finished;
  Engine::RoutineHandle _finishedCoroutine;
};

}  // namespace Framework
