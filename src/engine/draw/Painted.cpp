#include "engine/draw/Painted.h"

#include "engine/scene/Node.h"

namespace Engine {

void Painted::Describe(TypeBuilder<Painted>& type) {
  type.Base<Drawn>();
  type.Member("Color", &Painted::_color);
  type.Property("Alpha", &Painted::Alpha, &Painted::SetAlpha);
  type.Member("Material", &Painted::_material);
  type.Member("Mask", &Painted::_mask);
}

}  // namespace Engine
