#pragma once

#include <memory>
#include <vector>

#include "engine/base/OrderedMap.h"
#include "engine/sound/SoundClip.h"

struct Mix_Chunk;

namespace Engine {

// One sound on its way to the loudspeaker. It falls silent when nobody holds it any more.
class Voice {
 public:
  Voice(int channel, SoundClip::Samples samples, float volume, bool isLooping);
  ~Voice();
  Voice(const Voice&) = delete;
  Voice& operator=(const Voice&) = delete;

  void SetVolume(float volume);
  void SetPaused(bool isPaused);

 private:
  friend class SoundDevice;
  void Obey();  // its own pause and that of the device

  int _channel;
  bool _isPaused = false;
  SoundClip::Samples _samples;
  std::unique_ptr<Mix_Chunk> _chunk;  // what the mixer knows them by
};

// The loudspeaker. Until it is opened, and on machines without one, everything works and nothing is heard.
class SoundDevice {
 public:
  static constexpr int Rate = 44100;
  static constexpr int BytesPerFrame = 4;  // two channels of 16 bits

  static SoundDevice& Instance();

  // Answers whether there is something to hear.
  bool Open();
  bool IsAudible() const { return _isAudible; }

  // Holds up all voices, those that start meanwhile too. While the game is in the background they wait anyway.
  void SetPaused(bool isPaused);
  bool IsPaused() const;

  // From `offset` seconds on. The same one-shot asked for twice within a frame sounds once. Null when nothing can be
  // heard.
  std::shared_ptr<Voice> Start(const SoundClip& clip, const SoundClip::Samples& samples, float offset, float volume,
                               bool isLooping);

 private:
  friend class SoundClip;
  friend class Voice;

  struct OneShot {
    std::string Name;
    std::weak_ptr<Voice> Sounding;
  };

  SoundDevice();
  void Prepare();  // the mixer, with or without a loudspeaker
  void TellVoices();
  int FreeChannel();

  bool _isPrepared = false;
  bool _isAudible = false;
  bool _isPaused = false;
  std::vector<Voice*> _voices;     // by channel; null: free
  std::vector<OneShot> _oneShots;  // of this frame
  int64_t _frame = -1;
};

}  // namespace Engine
