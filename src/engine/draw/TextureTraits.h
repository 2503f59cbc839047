#pragma once

#include "engine/draw/Pixels.h"

namespace Engine {

// What drawing knows of a texture that the driver holds. Main thread.
struct TextureTraits {
  bool IsOpaque = false;  // nothing shines through it anywhere

  // By the driver's number; valid until the next new texture.
  static TextureTraits& Of(unsigned texture);
  static bool AreOpaque(const Pixels& pixels, int firstRow, int rows);
};

}  // namespace Engine
