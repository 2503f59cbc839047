/*
 * Computes the standard eases from ten slow starts. Eased splits the number of an ease into a
 * shape and a side and mirrors the start for the other sides, while NamesOf builds the names by
 * the same numbering. The order of Ease, of Shape and of the name lists must therefore agree.
 */
#include "engine/motion/Ease.h"

#include <cmath>
#include <numbers>

namespace Engine {
namespace {

constexpr float Pi = std::numbers::pi_v<float>;
constexpr float Overshoot = 1.70158f;

enum class Shape { Sine, Quad, Cubic, Quart, Quint, Expo, Circ, Back, Elastic, Bounce };

// Four parabolas, each moved to its own lowest point; they meet at 1, where the bounces touch the
// end value.
float Bounce(float t) {
  constexpr float Strength = 7.5625f;
  constexpr float Width = 2.75f;
  if (t < 1 / Width) return Strength * t * t;
  if (t < 2 / Width) return t -= 1.5f / Width, Strength * t * t + 0.75f;
  if (t < 2.5f / Width) return t -= 2.25f / Width, Strength * t * t + 0.9375f;
  return t -= 2.625f / Width, Strength * t * t + 0.984375f;
}

// The slow start of each shape; its soft end is the same turned round.
float In(Shape shape, float t) {
  switch (shape) {
    case Shape::Sine: return 1 - std::cos(t * Pi / 2);
    case Shape::Quad: return t * t;
    case Shape::Cubic: return t * t * t;
    case Shape::Quart: return t * t * t * t;
    case Shape::Quint: return t * t * t * t * t;
    case Shape::Expo: return std::exp2(10 * (t - 1));
    case Shape::Circ: return 1 - std::sqrt(1 - t * t);
    case Shape::Back: return t * t * ((Overshoot + 1) * t - Overshoot);
    case Shape::Elastic: return -std::exp2(10 * (t - 1)) * std::sin((t - 1.075f) * 2 * Pi / 0.3f);
    case Shape::Bounce: return 1 - Bounce(1 - t);
  }
  return t;
}

}  // namespace

float Eased(Ease ease, float share) {
  // These ends are needed because some shapes miss them: Expo gives 2^-10, not 0, at the start.
  if (share <= 0) return 0;
  if (share >= 1) return 1;
  if (ease == Ease::Linear) return share;
  // InOutCubic is 9, so number is 8: 8 / 3 picks shape 2, Cubic, and 8 % 3 is 2, both sides.
  const int number = static_cast<int>(ease) - 1;
  const auto shape = static_cast<Shape>(number / 3);
  switch (number % 3) {
    case 0: return In(shape, share);
    case 1: return 1 - In(shape, 1 - share);
    // For Quad, 0.25 gives 0.125 and 0.75 gives 0.875.
    default: return share < 0.5f ? In(shape, share * 2) / 2 : 1 - In(shape, 2 - share * 2) / 2;
  }
}

const EnumNames<Ease>& NamesOf(Ease) {
  static const EnumNames<Ease> names = [] {
    EnumNames<Ease> made{{"Linear", Ease::Linear}};
    int number = 1;
    for (const char* shape : {"Sine", "Quad", "Cubic", "Quart", "Quint", "Expo", "Circ", "Back", "Elastic", "Bounce"}) {
      for (const char* side : {"In", "Out", "InOut"}) made.Set(std::string(side) + shape, static_cast<Ease>(number++));
    }
    return made;
  }();
  return names;
}

}  // namespace Engine
