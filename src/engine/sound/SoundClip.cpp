/*
 * Loads sound files, measures them and hands out their decoded samples. Loading keeps the
 * compressed bytes; decoding runs on the thread pool and posts its result back to the main thread,
 * where the clip's fields are changed and waiting callers are served. Short clips then keep their
 * samples, while long ones hold them weakly and decode again once nobody else has them.
 */
#include "engine/sound/SoundClip.h"

#include <SDL_mixer.h>

#include "engine/base/Log.h"
#include "engine/base/MainThread.h"
#include "engine/base/NamedAssets.h"
#include "engine/base/ThreadPool.h"
#include "engine/sound/Mp3.h"
#include "engine/sound/SoundDevice.h"

namespace Engine {
namespace {

// Without reading the whole sound.
double LengthOf(const Bytes& file) {
  Mix_Music* music = Mix_LoadMUS_RW(SDL_RWFromConstMem(file.data(), static_cast<int>(file.size())), 1);
  if (!music) return -1;
  const double length = Mix_MusicDuration(music);
  Mix_FreeMusic(music);
  return length;
}

SoundClip::Samples Decode(const Bytes& file) {
  // An empty answer from the MP3 reader is no failure yet: the mixer's own decoder gets its turn.
  if (Bytes samples = Mp3::SamplesOf(file); !samples.empty()) return std::make_shared<const Bytes>(std::move(samples));
  Mix_Chunk* chunk = Mix_LoadWAV_RW(SDL_RWFromConstMem(file.data(), static_cast<int>(file.size())), 1);
  if (!chunk) return nullptr;
  auto samples = std::make_shared<const Bytes>(chunk->abuf, chunk->abuf + chunk->alen);
  Mix_FreeChunk(chunk);
  return samples;
}

}  // namespace

SoundClip::Ptr SoundClip::Named(const std::string& address) {
  static auto& clips = *new NamedAssets<SoundClip>;
  const std::string name = std::filesystem::path(address).stem();
  return clips.Get(name, [&] { return FromFile(Folders::Package() / "sounds" / (name + ".mp3")); });
}

SoundClip::Ptr SoundClip::FromFile(const std::filesystem::path& path) {
  // The mixer must be open before it loads anything, since it converts to the format it was opened
  // with.
  SoundDevice::Instance().Prepare();
  auto file = Files::ReadBytes(path);
  const double length = file && !file->empty() ? LengthOf(*file) : -1;
  if (length <= 0) {
    Log::Error("The sound " + path.string() + (file ? " is damaged" : " is missing"));
    return nullptr;
  }
  auto clip = std::make_shared<SoundClip>();
  clip->_name = path.stem();
  clip->_length = static_cast<float>(length);
  clip->_file = std::make_shared<const Bytes>(std::move(*file));
  clip->_self = clip;
  // Decoded ahead, so that the first play of a short clip need not wait. Long ones are left until
  // they are asked for.
  if (SoundDevice::Instance().IsAudible() && !clip->IsLong()) clip->WithSamples([](const Samples&) {});
  return clip;
}

// Serves the caller at once when samples are alive; otherwise the callback queues, and only the
// first one starts a decoding.
void SoundClip::WithSamples(std::function<void(Samples)> use) {
  if (const Samples ready = _playing.lock()) return use(ready);
  _waiting.push_back(std::move(use));
  if (_isDecoding) return;
  _isDecoding = true;
  // The job shares the file's bytes but holds the clip weakly, so a clip may go away while it is
  // being decoded.
  ThreadPool::Run([file = _file, self = _self] {
    Samples samples = Decode(*file);
    MainThread::Post([samples, self] {
      const Ptr clip = self.lock();
      if (!clip) return;
      clip->_isDecoding = false;
      if (!samples) return Log::Error("The sound " + clip->_name + " is damaged");
      clip->_playing = samples;
      if (!clip->IsLong()) clip->_samples = samples;
      // The captured samples keep a long clip's weak reference alive while the callbacks run; the
      // queue is emptied before the first of them.
      for (const auto& waiting : std::exchange(clip->_waiting, {})) waiting(samples);
    });
  });
}

}  // namespace Engine
