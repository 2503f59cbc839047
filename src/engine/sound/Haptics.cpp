/*
 * Records the pulses asked for in one shared list, dropping the oldest beyond 100.
 */
#include "engine/sound/Haptics.h"

#include <cstddef>

namespace Engine {

Haptics& Haptics::Instance() {
  static Haptics haptics;
  return haptics;
}

void Haptics::Keep(Pulse pulse) {
  constexpr size_t Most = 100;
  _played.push_back(pulse);
  if (_played.size() > Most) _played.pop_front();
}

}  // namespace Engine
