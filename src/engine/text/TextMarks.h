#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "engine/base/Color.h"

namespace Engine {

// One character of a marked text with what its marks say.
struct MarkedCharacter {
  char32_t Code = 0;
  float Size = 1;  // of the text's own size; or, when negative, local units
  std::optional<Color> Tint;
  int Sprite = -1;   // a picture stands here
  size_t Begin = 0;  // where it stands in the marked text, in bytes
};

// Takes the marks out of a text. Bytes that are no UTF-8 become U+FFFD.
std::vector<MarkedCharacter> ReadMarks(std::string_view text);

}  // namespace Engine
