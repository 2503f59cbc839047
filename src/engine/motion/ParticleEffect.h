#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Color.h"
#include "engine/draw/Sprite.h"
#include "engine/motion/Curve.h"

namespace Engine {

// Each particle draws its own number between the two.
struct Range {
  float Low = 0;
  float High = 0;
  float At(float share) const { return Low + (High - Low) * share; }
  bool operator==(const Range&) const = default;
};

// [low, high]; one number stands for both.
template <>
struct ValueTraits<Range> {
  static Value ToValue(Range range);
  static bool FromValue(const Value& value, Range& out);
};

// A source of particles, as effects/<name>.json describes it. Lengths are world units, angles degrees, times seconds.
struct ParticleSource {
  struct Burst {
    float Time = 0;
    int Count = 0;
  };

  float Seconds = 1;  // how long it gives particles; of one loop
  bool IsLooping = false;
  float Delay = 0;
  float Rate = 0;  // particles per second
  std::vector<Burst> Bursts;

  std::vector<Sprite::Ptr> Sprites;  // each particle shows one of them
  std::vector<Color> Colors{Color()};
  Range Life{0.5f, 0.5f};
  Range Size{0, 0};  // the longer side; 0: the picture's own size
  Range Speed;
  Range Direction{0, 360};
  Range Rotation;
  Range Spin;        // degrees per second
  Vec2 Area;         // they begin anywhere in this box around the node,
  float Radius = 0;  // or on a circle round it, and fly outwards when Direction covers a full turn
  Vec2 Gravity;
  float Drag = 0;             // the part of the speed that is lost per second
  Curve Alpha;                // over the life, 0 to 1
  Curve Grow;                 // the size over the life
  bool StaysInWorld = false;  // particles do not follow the node

  static void Describe(TypeBuilder<ParticleSource>& type);
};

struct ParticleEffect {
  using Ptr = std::shared_ptr<const ParticleEffect>;
  std::vector<ParticleSource> Sources;

  // Read once. A missing or damaged file is logged and gives an effect without particles.
  static Ptr Named(const std::string& name);
  // One source, or a list of them. Throws where the fault is.
  static Ptr FromValue(const Value& file);
};

}  // namespace Engine
