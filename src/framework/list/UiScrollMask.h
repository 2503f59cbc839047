#pragma once

#include "engine/draw/Mask.h"
#include "engine/input/Pointer.h"
#include "engine/scene/Drawn.h"

namespace Framework {

// Clips the contents of a list, wherever they lie in the tree, and tells whether a touch began inside it.
class UiScrollMask : public Engine::Component {
 public:
  Engine::Ref<Engine::Mask> SpriteMask;  // its own node's when not set
  // Only what is drawn between these, ends included, is clipped.
  Engine::DrawLayer BackLayer = Engine::DrawLayer::Default;
  Engine::DrawLayer FrontLayer = Engine::DrawLayer::Top;
  int BackOrder = -100000;
  int FrontOrder = 100000;

  // All pictures, texts and particles at and below the node, and the buttons' touches, inactive ones included.
  void SetMaskAll(const Engine::Node& root);
  bool IsInMask(Engine::Vec2 worldPoint) const;
  bool IsInMask(const Engine::PointerEvent& event) const { return IsInMask(event.PressWorld); }

  void OnCreated() override;
  static void Describe(Engine::TypeBuilder<UiScrollMask>& type);

 private:
  Engine::Mask* MaskInUse() const;
};

}  // namespace Framework
