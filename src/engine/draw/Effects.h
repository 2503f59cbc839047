#pragma once

#include "engine/draw/Canvas.h"

namespace Engine {

// The driver's programs, one for each effect, made at first use.
class Effects {
 public:
  // From the world to the driver's square of -1 to 1: factor and shift.
  struct Projection {
    Vec2 Factor;
    Vec2 Shift;
  };

  // Gets everything ready for one call with corners laid out as in Corner, from `offset` bytes on in the buffer.
  // isShrunk: the picture is drawn so small that it needs its smaller copies.
  static void Use(const Paint& paint, const Projection& projection, size_t offset, bool isShrunk);
};

}  // namespace Engine
