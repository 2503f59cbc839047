#pragma once

#include "engine/draw/SpriteView.h"

namespace UiKit {

class TextureUtility {
 public:
  // What the image shows, drawn at that size, without a border of cropX and cropY pixels. Null, and an entry in the
  // log, where it cannot be drawn.
  static Engine::Texture::Ptr GetCropTex(const Engine::SpriteView& image, int width, int height, int cropX, int cropY);

  // Turns the picture inside the image's box, anticlockwise. It must be a texture of its own.
  static void SetRotateRawImage(Engine::SpriteView& image, float degrees);

  // The image shows the old texture, then more and more of the new one, and keeps that.
  static void ChangeTextureByFade(Engine::SpriteView& image, Engine::Texture::Ptr oldTexture,
                                  Engine::Texture::Ptr newTexture, float duration, Engine::Action complete);
};

}  // namespace UiKit
