#pragma once

#include <array>

#include "engine/draw/Material.h"

namespace UiKit {

// How a CacheImage shows its picture: the colour behind it, and round corners where it has a material or a colour.
struct CacheImageDisplayArgs {
  // Left and right above, then right and left below, in parts of the width.
  using Corners = std::array<float, 4>;
  static constexpr float DefaultRadius = 0.06f;

  // Without any radius all corners get the default one.
  explicit CacheImageDisplayArgs(const Engine::Color& color = {0, 0, 0, 0}, Engine::Material::Ptr material = nullptr,
                                 const Corners& radius = {});

  Engine::Color Color;
  Engine::Material::Ptr Material;
  Corners Radius;

  static Engine::Material::Ptr GetHalfGrayMaterial();   // without colour; one for all
  static Engine::Material::Ptr GetHalfColorMaterial();  // with half of it; a new one

  static void SetRoundCorner(Engine::Material& material, const Corners& radius);
  // The same for all corners of a picture that is so wide, both in units of the canvas.
  static void SetRoundCorner(Engine::Material& material, float width, float radius);

  static const CacheImageDisplayArgs Default;
  static const CacheImageDisplayArgs PictureItem;
  static const CacheImageDisplayArgs HalfPictureItem;
  static const CacheImageDisplayArgs HalfColorPictureItem;
  static const CacheImageDisplayArgs VipPictureItem;
  static const CacheImageDisplayArgs BigPictureItem;
  static const CacheImageDisplayArgs ClearNoRadius;
  static const CacheImageDisplayArgs StoryPictureItem;
  static const CacheImageDisplayArgs PictureItem87;
  static const CacheImageDisplayArgs FavoriteAnimation;
  static const CacheImageDisplayArgs PuzzleItem;
  static const CacheImageDisplayArgs BigPuzzleItem;
  static const CacheImageDisplayArgs PuzzleItem87;
  static const CacheImageDisplayArgs Today900Item;
  static const CacheImageDisplayArgs Today901Item;
  static const CacheImageDisplayArgs Today903Item;
  static const CacheImageDisplayArgs GalleryCollageItem;
  static const CacheImageDisplayArgs CategoryColumnListSlide;
};

}  // namespace UiKit
