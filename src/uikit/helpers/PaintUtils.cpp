/*
 * Reduces a text to its hash's lowest byte; the multiplier changes with each letter, so their
 * order counts.
 */
#include "uikit/helpers/PaintUtils.h"

namespace UiKit {

uint8_t PaintUtils::GetHashByte(std::string_view str) {
  constexpr uint32_t Step = 0x9E3779B1;
  uint32_t multiplier = 0x01000193;
  uint32_t hash = 0;
  for (const unsigned char letter : str) {
    hash = hash * multiplier + letter;
    multiplier *= Step;
  }
  return static_cast<uint8_t>(hash);
}

}  // namespace UiKit
