/*
 * Spawns sprites over time, moves them and paints them as quads. OnUpdate drives a play: it
 * advances the clock, lets Move age and drop what is flying, then has Give work out what each
 * source owes for the frame and Add create it. Particles hold raw pointers into the effect, so its
 * sources must stay as they are while particles live. Play and Stop also reach the nodes below,
 * and the report waits for those too.
 */
#include "engine/motion/Particles.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <random>

#include "engine/base/GameTime.h"
#include "engine/scene/Node.h"

namespace Engine {

// How templates write an effect: the name of its file, or the effect itself.
struct WrittenEffect {
  std::string Name;
  ParticleEffect::Ptr Effect;
};

template <>
struct ValueTraits<WrittenEffect> {
  static Value ToValue(const WrittenEffect& effect) { return effect.Name; }
  static bool FromValue(const Value& value, WrittenEffect& out) {
    // A text is looked up by name; anything else is read as the effect itself and leaves the name
    // empty.
    out = value.IsText() ? WrittenEffect{value.AsText(), ParticleEffect::Named(value.AsText())}
                         : WrittenEffect{{}, ParticleEffect::FromValue(value)};
    return true;
  }
};

namespace {

// Its own, so that looks never take numbers from the game's source.
float Share() {
  static std::minstd_rand source(std::random_device{}());
  return std::uniform_real_distribution<float>(0, 1)(source);
}

Vec2 Towards(float degrees) {
  const float angle = degrees * std::numbers::pi_v<float> / 180;
  return {std::cos(angle), std::sin(angle)};
}

template <class List>
const auto& AnyOf(const List& list) {
  return list[std::min(static_cast<size_t>(Share() * static_cast<float>(list.size())), list.size() - 1)];
}

}  // namespace

void Particles::SetEffect(std::string name) {
  SetEffect(ParticleEffect::Named(name));
  _name = std::move(name);
}

void Particles::SetEffect(ParticleEffect::Ptr effect) {
  _particles.clear();  // they point into the old one
  _effect = std::move(effect);
}

std::vector<Particles*> Particles::Below() const {
  std::vector<Particles*> all = Owner()->GetAllInChildren<Particles>();
  std::erase(all, this);
  return all;
}

void Particles::Play() {
  PlayAlone();
  // PlayAlone, not Play, or those below would start their own descendants again.
  for (Particles* other : Below()) other->PlayAlone();
}

void Particles::PlayAlone() {
  _time = 0;
  _startedAt = GameTime::Now();
  _isPlaying = true;
  _isStopping = false;
}

void Particles::Stop() {
  _isStopping = true;
  for (Particles* other : Below()) other->_isStopping = true;
}

void Particles::Clear() {
  _particles.clear();
  // IsDone holds from here on, so a cleared one does not hold up the report of one above it.
  _isPlaying = false;
}

bool Particles::IsLooping() const {
  return std::any_of(_effect->Sources.begin(), _effect->Sources.end(), [](auto& source) { return source.IsLooping; });
}

float Particles::Seconds() const {
  float longest = 0;
  // A looping source counts with one pass. With StartDelay 0.5 and sources of 0 + 2 and 1 + 1.5
  // seconds the result is 3.
  for (const ParticleSource& source : _effect->Sources) longest = std::max(longest, source.Delay + source.Seconds);
  return StartDelay + longest;
}

bool Particles::IsGiving() const { return !_isStopping && (IsLooping() || _time < Seconds()); }

void Particles::OnEnabled() {
  if (IsAutomatic) Play();
}

void Particles::OnUpdate() {
  if (!_isPlaying) return;
  const double before = _time;
  // Time before Play does not count: with a delta of 0.1 and a start 0.02 ago, 0.02 passes.
  const float passed = std::min(GameTime::Delta(), static_cast<float>(GameTime::Now() - _startedAt));
  _time += passed;
  Move(passed);
  if (!_isStopping) {
    for (const ParticleSource& source : _effect->Sources) {
      const double start = StartDelay + source.Delay;
      Give(source, std::max(before - start, 0.0), _time - start);
    }
  }
  if (!IsDone()) return;
  const std::vector<Particles*> below = Below();
  if (!std::all_of(below.begin(), below.end(), [](auto* other) { return other->IsDone(); })) return;
  // Reset before the report, so that a listener can play again without being undone.
  _isPlaying = false;
  Stopped();
}

// What is due from `from` until just before `to`, seconds of the source's own time.
void Particles::Give(const ParticleSource& source, double from, double to) {
  if (to <= from) return;
  const double length = std::max(source.Seconds, 0.01f);
  // A frame may touch two passes: with a length of 2, the time from 1.9 to 2.1 visits passes 0 and
  // 1, and a burst at 0 falls due at 2.0.
  const int loops = source.IsLooping ? static_cast<int>(to / length) : 0;
  const int firstLoop = source.IsLooping ? static_cast<int>(from / length) : 0;
  for (int loop = firstLoop; loop <= loops; ++loop) {
    for (const ParticleSource::Burst& burst : source.Bursts) {
      const double at = loop * length + burst.Time;
      if (at < from || at >= to) continue;
      for (int i = 0; i < burst.Count; ++i) Add(source);
    }
  }
  const double end = source.IsLooping ? to : std::min(to, length);
  // The floors carry fractions from frame to frame: at rate 10, 0.05 to 0.12 gives floor(1.2) -
  // floor(0.5) = 1. Once a source that does not loop is over, the result is zero or less and adds
  // nothing.
  const double due = std::floor(end * source.Rate) - std::floor(from * source.Rate);
  for (int i = 0; i < due; ++i) Add(source);
}

void Particles::Add(const ParticleSource& source) {
  if (source.Sprites.empty()) return;
  const Sprite* picture = AnyOf(source.Sprites).get();
  if (!picture) return;
  const Vec2 size = picture->Size();
  const float wanted = source.Size.At(Share());
  const Vec2 direction = Towards(source.Direction.At(Share()));
  Vec2 at{(Share() - 0.5f) * source.Area.X, (Share() - 0.5f) * source.Area.Y};
  at += direction * source.Radius;
  Vec2 velocity = direction * source.Speed.At(Share());
  // The wanted size is that of the longer side: a 2 by 1 picture wanted at 0.5 gets scale 0.25.
  // Zero or less keeps the picture's own size.
  float scale = wanted > 0 ? wanted / std::max({size.X, size.Y, 0.01f}) : 1;
  float rotation = source.Rotation.At(Share());
  // Converted once at birth, so later moves of the node do not carry it along; Paint leaves the
  // node's matrix out for these.
  if (source.StaysInWorld) {
    const Matrix2D& world = Owner()->World();
    at = world.Apply(at);
    velocity = world.ApplyVector(velocity);
    scale *= world.X.Length();
    rotation += Owner()->WorldRotation();
  }
  // The lower limit on Life keeps Paint from dividing by zero.
  _particles.push_back({&source, picture, AnyOf(source.Colors), at, velocity, 0,
                        std::max(source.Life.At(Share()), 0.01f), scale, rotation, source.Spin.At(Share())});
}

void Particles::Move(float seconds) {
  for (Particle& particle : _particles) {
    particle.Age += seconds;
    particle.Velocity += particle.From->Gravity * seconds;
    // Exponential, so the loss does not depend on how time is cut into frames: Drag 2 over 0.5
    // seconds leaves about 37 percent.
    if (particle.From->Drag > 0) particle.Velocity *= std::exp(-particle.From->Drag * seconds);
    particle.At += particle.Velocity * seconds;
    particle.Rotation += particle.Spin * seconds;
  }
  std::erase_if(_particles, [](const Particle& particle) { return particle.Age >= particle.Life; });
}

void Particles::Paint(Canvas& canvas, float alpha) {
  const Matrix2D& node = Owner()->World();
  for (const Particle& particle : _particles) {
    const ParticleSource& source = *particle.From;
    const float life = particle.Age / particle.Life;
    const float grown = source.Grow.IsEmpty() ? 1 : source.Grow.At(life);
    const float shown = source.Alpha.IsEmpty() ? 1 : source.Alpha.At(life);
    if (grown <= 0 || shown <= 0) continue;

    const Sprite& sprite = *particle.Picture;
    const float scale = particle.Scale * grown;
    Matrix2D place = Matrix2D::Of(particle.At, particle.Rotation, {scale, scale});
    if (!source.StaysInWorld) place = node * place;
    const Corners4 corners = CornersOf(Rect::Around({}, {sprite.Width / 100, sprite.Height / 100}), place);
    const Vec2 page(static_cast<float>(sprite.Page->Width()), static_cast<float>(sprite.Page->Height()));
    const Vec2 low = Vec2{sprite.X, sprite.Y} / page;
    const Vec2 high = Vec2{sprite.X + sprite.Width, sprite.Y + sprite.Height} / page;
    Color tint = GetColor() * particle.Tint;
    tint.A *= shown * alpha;
    const auto packed = Corner::TintOf(tint);
    canvas.Add({Effect::Plain, sprite.Page.get(), nullptr},
               Quad{Corner{corners[0], {low.X, high.Y}, packed, {}}, Corner{corners[1], high, packed, {}},
                    Corner{corners[2], {high.X, low.Y}, packed, {}}, Corner{corners[3], low, packed, {}}});
  }
}

void Particles::Describe(TypeBuilder<Particles>& type) {
  using T = Particles;
  type.Base<Painted>();
  type.Property(
      "Effect",
      [](const Particles& particles) {
        return WrittenEffect{particles._name, particles._effect};
      },
      [](Particles& particles, WrittenEffect effect) {
        // This overload leaves _name alone, so the name has to be set separately.
        particles.SetEffect(std::move(effect.Effect));
        particles._name = std::move(effect.Name);
      });
  type.Members<&T::StartDelay, &T::IsAutomatic, &T::Stopped, &T::Play, &T::Stop>();
}

}  // namespace Engine
