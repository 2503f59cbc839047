#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/base/Color.h"
#include "engine/base/OrderedMap.h"
#include "engine/base/ValueTraits.h"
#include "engine/base/Vec2.h"
#include "engine/draw/Texture.h"

namespace Engine {

// How a picture is put on the screen. Numbers and textures that a material gives by name:
// Plain    as it is.
// Grey     without colour. "Amount" 0 to 1 (1).
// Fade     from the sprite's own picture to the texture "Next". "Ratio" 0 to 1 (0).
// Rounded  corners cut round. "Radius" in world units (0.3); "Circle" 1 for half the shorter side; "TopLeft",
//          "TopRight", "BottomRight" and "BottomLeft" each for itself, in parts of the width.
// Ring     only the part of a turn that begins at the top and goes clockwise. "Angle" in degrees (360);
//          "CentreX" and "CentreY" in parts of the picture (0.5), y downwards.
// Rotate   a whole texture, turned inside its box. "Angle" in degrees, anticlockwise (0).
// Letters  distance fields of letters; for texts only.
enum class Effect { Plain, Grey, Fade, Rounded, Ring, Rotate, Letters };

const EnumNames<Effect>& NamesOf(Effect);

// An effect with its settings by name. Shared by all sprites that shall change together; Copy() for one's own.
class Material {
 public:
  using Ptr = std::shared_ptr<Material>;

  explicit Material(Effect effect) : _effect(effect) {}
  static Ptr Make(Effect effect) { return std::make_shared<Material>(effect); }
  // One for all that only want to be grey.
  static Ptr Grey();
  Ptr Copy() const { return std::make_shared<Material>(*this); }

  Effect GetEffect() const { return _effect; }
  // Whether everything drawn in one call must have these very settings.
  bool IsForWholeCall() const;
  float Number(std::string_view name, float otherwise = 0) const;
  void SetNumber(std::string_view name, float value);
  const OrderedMap<std::string, float>& Numbers() const { return _numbers; }
  Texture::Ptr Picture(std::string_view name) const;  // null when not set
  void SetPicture(std::string_view name, Texture::Ptr texture);
  // Seen where the picture lets it through. None unless it is set.
  const Color& Back() const { return _back; }
  void SetBack(const Color& back) { _back = back; }

 private:
  Effect _effect;
  OrderedMap<std::string, float> _numbers;
  OrderedMap<std::string, Texture::Ptr> _pictures;
  Color _back{0, 0, 0, 0};
};

// In templates a material is written as {"Effect": "Rounded", "Radius": 0.4}, or as the effect's name alone.
template <>
struct ValueTraits<Material::Ptr> {
  static Value ToValue(const Material::Ptr& material);
  static bool FromValue(const Value& value, Material::Ptr& out);
};

}  // namespace Engine
