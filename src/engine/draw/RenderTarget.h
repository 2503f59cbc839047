#pragma once

#include "engine/draw/Texture.h"

namespace Engine {

// A picture that is drawn into instead of the window. Needs a graphics driver.
class RenderTarget {
 public:
  RenderTarget(int width, int height);
  ~RenderTarget();
  RenderTarget(const RenderTarget&) = delete;
  RenderTarget& operator=(const RenderTarget&) = delete;

  int Width() const { return _picture->Width(); }
  int Height() const { return _picture->Height(); }
  // What was drawn, ready to be shown by others. It outlives the target.
  const Texture::Ptr& Picture() const { return _picture; }
  Pixels Read() const;

  unsigned Buffer() const { return _buffer; }
  static Pixels ReadTexture(unsigned handle, int width, int height);

 private:
  Texture::Ptr _picture;
  unsigned _buffer = 0;
};

}  // namespace Engine
