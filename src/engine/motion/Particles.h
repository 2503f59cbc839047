#pragma once

#include <vector>

#include "engine/draw/Painted.h"
#include "engine/motion/ParticleEffect.h"
#include "engine/scene/BoundEvent.h"

namespace Engine {

// Many small pictures that fly and fade. Playing takes the particles on the nodes below along. The end is reported once
// per play, when the last particle of its own and of those below is gone.
class Particles : public Painted {
 public:
  const std::string& Effect() const { return _name; }
  void SetEffect(std::string name);  // effects/<name>.json
  void SetEffect(ParticleEffect::Ptr effect);

  float StartDelay = 0;      // before the effect's own delays
  bool IsAutomatic = false;  // plays when it becomes enabled

  // From the beginning. Particles still in the air go on.
  void Play();
  // Gives no new particles; those in the air live on, and the end is reported after the last one.
  void Stop();
  void Clear();  // stops and removes them all; reports nothing

  bool IsPlaying() const { return _isPlaying; }  // until the end is reported
  bool IsLooping() const;
  float Seconds() const;  // how long it gives particles: the longest source, delays included
  size_t Count() const { return _particles.size(); }

  BoundEvent Stopped;

  void OnEnabled() override;
  void OnUpdate() override;
  void OnDisabled() override { Clear(); }  // what was under way is dropped without a report
  void Paint(Canvas& canvas, float alpha) override;
  static void Describe(TypeBuilder<Particles>& type);

 private:
  struct Particle {
    const ParticleSource* From;
    const Sprite* Picture;
    Color Tint;
    Vec2 At;
    Vec2 Velocity;
    float Age;
    float Life;
    float Scale;
    float Rotation;
    float Spin;
  };

  void PlayAlone();
  void Give(const ParticleSource& source, double from, double to);
  void Add(const ParticleSource& source);
  void Move(float seconds);
  bool IsGiving() const;
  bool IsDone() const { return !_isPlaying || (_particles.empty() && !IsGiving()); }
  std::vector<Particles*> Below() const;

  std::string _name;
  ParticleEffect::Ptr _effect = std::make_shared<ParticleEffect>();
  std::vector<Particle> _particles;
  double _time = 0;  // since Play
  double _startedAt = 0;
  bool _isPlaying = false;
  bool _isStopping = false;
};

}  // namespace Engine
