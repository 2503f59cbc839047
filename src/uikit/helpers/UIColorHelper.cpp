/*
 * Makes colours from parts of 0 to 255 and picks them from a fixed list. Nothing is kept between
 * calls.
 */
#include "uikit/helpers/UIColorHelper.h"

#include "engine/base/RandomSource.h"

namespace UiKit::UIColorHelper {

using Engine::Color;

Color Copy(const Color& source, int r, int g, int b, float a) {
  // Zero or less means "keep the source's part", so 51 gives 0.2 but no part can be set to 0 here.
  const auto part = [](int value, float otherwise) { return value > 0 ? static_cast<float>(value) / 255 : otherwise; };
  return {part(r, source.R), part(g, source.G), part(b, source.B), a > 0 ? a : source.A};
}

Color GetRandom() {
  auto& random = Engine::RandomSource::Current();
  // Drawn one by one, because the order in which call arguments are evaluated is not fixed, and a
  // seeded source should repeat its colours.
  const int r = random.Between(0, 255);
  const int g = random.Between(0, 255);
  const int b = random.Between(0, 255);
  return Of(r, g, b);
}

std::vector<Color> ColorDailyList() {
  return {Of(203, 164, 14), Of(255, 121, 121), Of(115, 165, 75), Of(233, 96, 54),
          Of(76, 133, 206), Of(140, 81, 196),  Of(211, 64, 64)};
}

Color GetDailyColor(int index) {
  const auto colors = ColorDailyList();
  // An index outside the list, such as -1 or 7, gives the first colour.
  return colors[index >= 0 && static_cast<size_t>(index) < colors.size() ? static_cast<size_t>(index) : 0];
}

}  // namespace UiKit::UIColorHelper
