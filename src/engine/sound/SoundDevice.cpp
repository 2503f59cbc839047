/*
 * Opens the mixer and plays each voice on a channel of its own. A clip's samples come in through
 * Start, are cut or varied where needed, and go to a Voice that keeps them alive while the mixer
 * reads them. The device's list of voices is indexed by channel number, which lets pauses reach
 * them all and shows which channels are free. A silent driver stands in until a real one is
 * opened, so that files can be loaded and measured without a loudspeaker.
 */
#include "engine/sound/SoundDevice.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <cmath>
#include <random>

#include "engine/base/GameTime.h"
#include "engine/base/Log.h"
#include "engine/device/AppEvents.h"

namespace Engine {
namespace {

constexpr int BytesPerFrame = SoundDevice::BytesPerFrame;
constexpr int BufferFrames = 512;  // a tap is heard 12 ms after it was taken over

bool OpenMixer(const char* driver) {
  if (driver) SDL_SetHintWithPriority("SDL_AUDIODRIVER", driver, SDL_HINT_OVERRIDE);
  // Where no window takes the events, nobody would hear a request to end.
  if (!SDL_WasInit(SDL_INIT_VIDEO)) SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
  if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0) return false;
  // The last 0 allows no change of format, so the mixer takes exactly this rate, 16 bits and two
  // channels. The frame arithmetic below relies on it.
  if (Mix_OpenAudioDevice(SoundDevice::Rate, AUDIO_S16SYS, 2, BufferFrames, nullptr, 0) == 0) return true;
  SDL_QuitSubSystem(SDL_INIT_AUDIO);
  return false;
}

void CloseMixer() {
  Mix_CloseAudio();
  SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

// A tap that sounds the same each time tires the ear: it comes a little higher or lower, and softer, by chance.
SoundClip::Samples Varied(const Bytes& samples) {
  static std::minstd_rand chance{std::random_device{}()};
  const float speed = std::uniform_real_distribution(0.985f, 1.015f)(chance);
  const float gain = std::uniform_real_distribution(0.85f, 1.0f)(chance);
  const auto* from = reinterpret_cast<const int16_t*>(samples.data());
  const size_t frames = samples.size() / BytesPerFrame;
  // At speed 1.015, 1000 frames become 984, since 999 / 1.015 is 984.2. There must be at least one
  // frame, or frames - 1 would wrap around; Start checks that.
  Bytes varied(static_cast<size_t>(static_cast<float>(frames - 1) / speed) * BytesPerFrame);
  auto* to = reinterpret_cast<int16_t*>(varied.data());
  for (size_t frame = 0; frame < varied.size() / BytesPerFrame; ++frame) {
    const float at = static_cast<float>(frame) * speed;
    const auto before = static_cast<size_t>(at);
    for (size_t channel = 0; channel < 2; ++channel) {
      // Position 10.1 mixes nine tenths of frame 10 with one tenth of frame 11, for each channel
      // apart. The gain is at most 1, so the result still fits 16 bits.
      const float here = from[before * 2 + channel];
      const float next = from[std::min(before + 1, frames - 1) * 2 + channel];
      to[frame * 2 + channel] = static_cast<int16_t>(gain * std::lerp(here, next, at - static_cast<float>(before)));
    }
  }
  return std::make_shared<const Bytes>(std::move(varied));
}

}  // namespace

// The chunk points into the shared samples without copying them, so they have to live as long as
// the channel plays. The volume is set before playing starts, and the slot for the channel must
// already exist in the device's list.
Voice::Voice(int channel, SoundClip::Samples samples, float volume, bool isLooping)
    : _channel(channel), _samples(std::move(samples)), _chunk(std::make_unique<Mix_Chunk>()) {
  _chunk->abuf = const_cast<uint8_t*>(_samples->data());  // only read
  _chunk->alen = static_cast<uint32_t>(_samples->size());
  _chunk->volume = MIX_MAX_VOLUME;
  SetVolume(volume);
  Mix_PlayChannel(_channel, _chunk.get(), isLooping ? -1 : 0);
  SoundDevice::Instance()._voices[static_cast<size_t>(_channel)] = this;
  if (SoundDevice::Instance().IsPaused()) Obey();
}

Voice::~Voice() {
  // Halted before the members go, because the mixer reads the chunk and its samples until then.
  Mix_HaltChannel(_channel);
  SoundDevice::Instance()._voices[static_cast<size_t>(_channel)] = nullptr;
}

void Voice::SetVolume(float volume) {
  Mix_Volume(_channel, static_cast<int>(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME));
}

void Voice::SetPaused(bool isPaused) {
  _isPaused = isPaused;
  Obey();
}

// The channel runs only when neither pause holds, so a voice paused by itself stays so when the
// device goes on.
void Voice::Obey() { _isPaused || SoundDevice::Instance().IsPaused() ? Mix_Pause(_channel) : Mix_Resume(_channel); }

SoundDevice& SoundDevice::Instance() {
  static SoundDevice& device = *new SoundDevice;  // voices may end after everything else
  return device;
}

SoundDevice::SoundDevice() { AppEvents::Instance().VisibilityChanged.Add(Bind(this, &SoundDevice::TellVoices)); }

void SoundDevice::Prepare() {
  if (_isPrepared) return;
  // Under the dummy driver _isAudible stays false, and Start plays nothing.
  _isPrepared = OpenMixer("dummy");
  if (!_isPrepared) Log::Error(std::string("There is no sound: ") + SDL_GetError());
}

bool SoundDevice::Open() {
  if (_isAudible) return true;
  // The silent mixer has to be closed, and its driver hint taken back, before SDL can choose a
  // real driver.
  if (_isPrepared) CloseMixer();
  _isPrepared = false;
  SDL_ResetHint("SDL_AUDIODRIVER");
  _isAudible = _isPrepared = OpenMixer(nullptr);
  if (!_isAudible) {
    // Logged before Prepare, whose own SDL calls could replace the error text.
    Log::Warn(std::string("No sound device, the game stays silent: ") + SDL_GetError());
    Prepare();
  }
  return _isAudible;
}

void SoundDevice::SetPaused(bool isPaused) {
  _isPaused = isPaused;
  TellVoices();
}

bool SoundDevice::IsPaused() const { return _isPaused || !AppEvents::Instance().IsVisible(); }

void SoundDevice::TellVoices() {
  for (Voice* voice : _voices) {
    if (voice) voice->Obey();
  }
}

// Takes the lowest free slot, or adds one to the list and the mixer alike: with channels 0 to 2 in
// use, channel 3 is added and four are allocated. The slot stays free until a Voice enters itself.
int SoundDevice::FreeChannel() {
  const auto free = std::find(_voices.begin(), _voices.end(), nullptr);
  const auto channel = static_cast<int>(free - _voices.begin());
  if (free == _voices.end()) {
    _voices.push_back(nullptr);
    Mix_AllocateChannels(channel + 1);
  }
  return channel;
}

std::shared_ptr<Voice> SoundDevice::Start(const SoundClip& clip, const SoundClip::Samples& samples, float offset,
                                          float volume, bool isLooping) {
  if (!_isAudible) return nullptr;
  if (_frame != GameTime::Frame()) _oneShots.clear();
  _frame = GameTime::Frame();
  constexpr float Unheard = 0.05f;  // a sound that had to wait for its samples still begins at its beginning
  if (offset < Unheard) offset = 0;
  const bool isOneShot = !isLooping && offset == 0;
  for (const OneShot& other : _oneShots) {
    if (!isOneShot || other.Name != clip.Name()) continue;
    // Both callers then share one voice: the second one's volume is not applied, and the sound
    // lasts until both let go.
    if (auto voice = other.Sounding.lock()) return voice;
  }

  // Cast to whole frames before multiplying, so the cut never splits a frame: 0.5 seconds are
  // 22050 frames, or 88200 bytes. An offset past the end is held to the clip's size.
  const size_t skipped = std::min(static_cast<size_t>(offset * Rate) * BytesPerFrame, samples->size());
  SoundClip::Samples played = samples;
  if (skipped > 0) {
    // A loop goes on with its beginning where the clip ends.
    Bytes piece(samples->begin() + static_cast<ptrdiff_t>(skipped), samples->end());
    if (isLooping) piece.insert(piece.end(), samples->begin(), samples->begin() + static_cast<ptrdiff_t>(skipped));
    played = std::make_shared<const Bytes>(std::move(piece));
  }
  // Longer ones carry tunes, which would sound out of tune.
  constexpr size_t Short = Rate / 2 * BytesPerFrame;
  // Only one-shots under half a second, 88200 bytes, are varied.
  if (isOneShot && samples->size() < Short && samples->size() >= BytesPerFrame) played = Varied(*samples);
  auto voice = std::make_shared<Voice>(FreeChannel(), played, volume, isLooping);
  if (isOneShot) _oneShots.push_back({clip.Name(), voice});
  return voice;
}

}  // namespace Engine
