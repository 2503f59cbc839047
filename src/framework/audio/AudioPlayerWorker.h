#pragma once

#include <cstdint>

#include "engine/base/Delegate.h"
#include "engine/base/Routine.h"
#include "engine/sound/SoundSource.h"

namespace Framework {

// One sound channel. It is either idle or plays one clip under a token.
class AudioPlayerWorker {
 public:
  // Clip name, token and the channel itself.
  using Finished = Engine::Delegate<void(const std::string&, int32_t, AudioPlayerWorker*)>;

  explicit AudioPlayerWorker(Engine::SoundSource* source) : _audioSource(source) {}
  ~AudioPlayerWorker() { _finishedCoroutine.Stop(); }

  int32_t Token() const { return _token; }
  void PlayAudio(int32_t token, Engine::SoundClip::Ptr clip, bool loop, float volume, Finished finished);
  void StopPlayAudio();

 private:
  void Stop();

  Engine::Ref<Engine::SoundSource> _audioSource;
  int32_t _token = 0;
  Engine::SoundClip::Ptr _audioClip;
  Finished _finished;
  Engine::RoutineHandle _finishedCoroutine;
};

}  // namespace Framework
