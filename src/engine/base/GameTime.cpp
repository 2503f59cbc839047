/*
 * Moves both clocks once per frame; the scale affects only the scaled pair.
 */
#include "engine/base/GameTime.h"

namespace Engine {

void GameTime::Advance(double seconds) {
  ++_frame;
  _realNow += seconds;
  _now += seconds * _scale;
  _realDelta = static_cast<float>(seconds);
  _delta = static_cast<float>(seconds * _scale);
}

}  // namespace Engine
