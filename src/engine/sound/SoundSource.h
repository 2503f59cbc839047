#pragma once

#include "engine/base/Routine.h"
#include "engine/scene/Component.h"
#include "engine/sound/SoundDevice.h"

namespace Engine {

// Plays one clip at a time. Where the clip is and when it ends follow game time, with or without a loudspeaker.
class SoundSource : public Component {
 public:
  const SoundClip::Ptr& Clip() const { return _clip; }
  void SetClip(SoundClip::Ptr clip);  // stops what plays
  float Volume() const { return _volume; }
  void SetVolume(float volume);  // 0 to 1
  bool IsLooping = false;        // as it is at Play
  bool IsAutomatic = false;      // plays when it becomes enabled

  void Play();  // from the position set last, else from the beginning
  void Pause();
  void Resume();
  void Stop();             // back to the beginning
  bool IsPlaying() const;  // neither paused nor at its end

  float Position() const;  // seconds
  void SetPosition(float seconds);

  void OnEnabled() override;
  void OnDestroyed() override { Stop(); }
  static void Describe(TypeBuilder<SoundSource>& type);

 private:
  void Sound();  // makes it heard from the present position on

  SoundClip::Ptr _clip;
  float _volume = 1;
  bool _isStarted = false;
  bool _isPaused = false;
  bool _isLoopingNow = false;
  double _startedAt = 0;  // game time at which the clip's beginning was or would have been
  float _position = 0;    // while it does not run
  int _playNumber = 0;
  std::shared_ptr<Voice> _voice;
};

}  // namespace Engine
