#pragma once

namespace Engine {

// What drawing knows of a texture that the driver holds. Main thread.
struct TextureTraits {
  bool IsOpaque = false;       // nothing shines through it anywhere
  bool HasCopies = false;      // smaller ones, for drawing it shrunk
  bool IsUsingCopies = false;  // as the driver was last told; slow where the processor draws

  // By the driver's number; valid until the next new texture.
  static TextureTraits& Of(unsigned texture);
  // Of the texture that is bound. Without copies nothing happens.
  static void UseCopies(unsigned texture, bool isUsing);
};

}  // namespace Engine
