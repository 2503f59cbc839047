/*
 * Plays a clip by the game's clock and lets a voice follow when one can be had. The position comes
 * from the time of starting, so playing, pausing and ending work the same in silence. Samples may
 * arrive late; a play number that grows with each new sounding or stop tells an outdated answer
 * from the current one.
 */
#include "engine/sound/SoundSource.h"

#include <algorithm>
#include <cmath>

#include "engine/base/GameTime.h"

namespace Engine {

void SoundSource::SetClip(SoundClip::Ptr clip) {
  // Stopping first also voids a pending request, which would otherwise pair the old samples with
  // the new clip.
  Stop();
  _clip = std::move(clip);
}

void SoundSource::SetVolume(float volume) {
  _volume = std::clamp(volume, 0.0f, 1.0f);
  if (_voice) _voice->SetVolume(_volume);
}

void SoundSource::Play() {
  if (!_clip) return;
  // Playing again while started goes back to 0. Otherwise a position set before counts: 2 seconds
  // at game time 10 puts the start at 8.
  const float from = _isStarted ? 0 : _position;
  _isStarted = true;
  _isPaused = false;
  _isLoopingNow = IsLooping;
  _startedAt = GameTime::Now() - from;
  Sound();
}

void SoundSource::Pause() {
  if (!IsPlaying()) return;
  // Read before the pause is marked, since Position answers the stored value from then on.
  _position = Position();
  _isPaused = true;
  if (_voice) _voice->SetPaused(true);
}

void SoundSource::Resume() {
  if (!_isStarted || !_isPaused) return;
  _startedAt = GameTime::Now() - _position;
  _isPaused = false;
  if (_voice) {
    _voice->SetPaused(false);
  } else {
    // There is no voice when the pause came before the samples did, or when the position was
    // changed meanwhile.
    Sound();
  }
}

void SoundSource::Stop() {
  ++_playNumber;
  _isStarted = _isPaused = false;
  _position = 0;
  _voice = nullptr;
}

bool SoundSource::IsPlaying() const {
  // The clip is touched only once started, and Play does not start without one.
  return _isStarted && !_isPaused && (_isLoopingNow || GameTime::Now() - _startedAt < _clip->Length());
}

float SoundSource::Position() const {
  if (!_isStarted || _isPaused) return _position;
  const double played = GameTime::Now() - _startedAt;
  const double length = _clip->Length();
  // A loop wraps round: 25 seconds into a clip of 10 gives 5. Other clips stay at their length.
  return static_cast<float>(_isLoopingNow ? std::fmod(played, length) : std::min(played, length));
}

void SoundSource::SetPosition(float seconds) {
  _position = std::clamp(seconds, 0.0f, _clip ? _clip->Length() : 0);
  if (!_isStarted) return;
  _startedAt = GameTime::Now() - _position;
  _voice = nullptr;
  if (!_isPaused) Sound();
}

void SoundSource::Sound() {
  const int number = ++_playNumber;
  _voice = nullptr;
  if (!SoundDevice::Instance().IsAudible()) return;
  _clip->WithSamples(
      [source = Ref<SoundSource>(this), number, asked = GameTime::Now()](const SoundClip::Samples& samples) {
        // Skips the answer when the source is gone, was stopped or sounded anew, or is paused or
        // past its end.
        if (!source || source->_playNumber != number || !source->IsPlaying()) return;
        // Music that had to wait goes on from where it was asked for: to begin elsewhere takes a copy of it.
        if (source->_isLoopingNow) source->_startedAt += GameTime::Now() - asked;
        source->_voice = SoundDevice::Instance().Start(*source->_clip, samples, source->Position(), source->_volume,
                                                       source->_isLoopingNow);
      });
}

void SoundSource::OnEnabled() {
  if (IsAutomatic) Play();
}

void SoundSource::Describe(TypeBuilder<SoundSource>& type) {
  using T = SoundSource;
  type.Property("Clip", &T::Clip, &T::SetClip);
  type.Property("Volume", &T::Volume, &T::SetVolume);
  type.Members<&T::IsLooping, &T::IsAutomatic, &T::Play, &T::Stop>();
}

}  // namespace Engine
