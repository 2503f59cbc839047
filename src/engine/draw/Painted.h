#pragma once

#include "engine/base/Color.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Mask.h"
#include "engine/draw/Material.h"
#include "engine/scene/Drawn.h"

namespace Engine {

// Base of everything with looks: sprites, texts, particles. Its colour and alpha can be tweened.
class Painted : public Drawn {
 public:
  const Color& GetColor() const { return _color; }
  void SetColor(const Color& color) { _color = color; }
  float Alpha() const { return _color.A; }
  void SetAlpha(float alpha) { _color.A = alpha; }

  const Material::Ptr& GetMaterial() const { return _material; }
  void SetMaterial(Material::Ptr material) { _material = std::move(material); }

  // Clips it besides the masks above it in the tree. Null: none.
  Mask* GetMask() const { return _mask.Get(); }
  void SetMask(Mask* mask) { _mask = mask; }

  // Puts its quads on the canvas, in world units. alpha: that of the groups around it.
  virtual void Paint(Canvas& canvas, float alpha) = 0;

  static void Describe(TypeBuilder<Painted>& type);

 private:
  Color _color;
  Material::Ptr _material;
  Ref<Mask> _mask;
};

}  // namespace Engine
