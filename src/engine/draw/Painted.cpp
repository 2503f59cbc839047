/*
 * Describes colour, material and mask as members, and alpha, a part of the colour, as a property.
 */
#include "engine/draw/Painted.h"

#include "engine/scene/Node.h"

namespace Engine {

void Painted::Describe(TypeBuilder<Painted>& type) {
  using T = Painted;
  type.Base<Drawn>();
  type.Members<&T::_color>();
  type.Property("Alpha", &T::Alpha, &T::SetAlpha);
  type.Members<&T::_material, &T::_mask>();
}

}  // namespace Engine
