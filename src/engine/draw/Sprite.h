#pragma once

#include <array>
#include <memory>
#include <string>
#include <string_view>

#include "engine/base/ValueTraits.h"
#include "engine/base/Vec2.h"
#include "engine/draw/Texture.h"

namespace Engine {

// Pixels from the left, top, right and bottom edge.
struct Insets {
  float Left = 0;
  float Top = 0;
  float Right = 0;
  float Bottom = 0;
  bool operator==(const Insets&) const = default;
};

// A picture in a texture that it may share with others.
struct Sprite {
  using Ptr = std::shared_ptr<const Sprite>;

  std::string Name;  // "Common/tile_1001" when it comes from an atlas
  Texture::Ptr Page;
  // Left top corner and size on the page, in pixels; 100 of them make a world unit.
  float X = 0;
  float Y = 0;
  float Width = 0;
  float Height = 0;
  Insets Slice;   // of a stretchable picture: the edges that keep their width
  Insets Margin;  // around the picture proper: shadows. Not part of its size
  Insets Solid;   // inside them nothing shines through; none: not known

  static Ptr Of(Texture::Ptr texture);  // the whole of it; null for null
  // By atlas or folder and name, "Common/tile_1001". Null when there is no such picture.
  static Ptr Find(std::string_view name);

  // World units at scale 1, without the margin.
  Vec2 Size() const {
    return {(Width - Margin.Left - Margin.Right) / 100, (Height - Margin.Top - Margin.Bottom) / 100};
  }
  bool IsSolid() const { return Solid != Insets{}; }
};

// In templates: "Common/tile_1001". An unknown picture is an error there.
template <>
struct ValueTraits<Sprite::Ptr> {
  static Value ToValue(const Sprite::Ptr& sprite) { return sprite ? Value(sprite->Name) : Value(); }
  static bool FromValue(const Value& value, Sprite::Ptr& out);
};

}  // namespace Engine
