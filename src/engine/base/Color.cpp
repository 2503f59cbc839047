/*
 * Converts colours to hexadecimal text and back through one byte per part.
 */
#include "engine/base/Color.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <cmath>
#include <cstdio>

namespace Engine {

std::optional<Color> Color::FromHex(std::string_view text) {
  if (!text.starts_with('#')) return std::nullopt;
  text.remove_prefix(1);
  const size_t digits = text.size() == 3 ? 1 : 2;
  if (text.size() != 3 && text.size() != 6 && text.size() != 8) return std::nullopt;

  // Alpha stays 1 when the text has no fourth part.
  std::array<float, 4> parts{1, 1, 1, 1};
  for (size_t i = 0; i * digits < text.size(); ++i) {
    unsigned part = 0;
    const char* first = text.data() + i * digits;
    const auto [stop, error] = std::from_chars(first, first + digits, part, 16);
    // from_chars stops quietly at the first character that is no hex digit, so "1g" is refused
    // only by the check of stop.
    if (error != std::errc() || stop != first + digits) return std::nullopt;
    // Times 17 doubles the digit: 8 becomes 136, which is 0x88.
    parts[i] = static_cast<float>(digits == 1 ? part * 17 : part) / 255.0f;
  }
  return Color{parts[0], parts[1], parts[2], parts[3]};
}

std::string Color::ToHex() const {
  auto byte = [](float part) { return static_cast<int>(std::lround(std::clamp(part, 0.0f, 1.0f) * 255)); };
  char buffer[16];
  std::snprintf(buffer, sizeof(buffer), "#%02x%02x%02x%02x", byte(R), byte(G), byte(B), byte(A));
  // The first seven characters are "#rrggbb"; alpha is dropped only when it is exactly 1.
  return A == 1 ? std::string(buffer, 7) : std::string(buffer);
}

}  // namespace Engine
