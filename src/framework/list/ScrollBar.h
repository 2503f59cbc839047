#pragma once

#include "engine/base/Event.h"
#include "engine/draw/SpriteView.h"
#include "engine/input/Pointer.h"

namespace Framework {

// A bar beside a long list. Its handle shows which part of the list is in view and drags the list along; the bar's own
// picture is the handle's way.
class ScrollBar : public Engine::Component, public Engine::IPointerPress, public Engine::IPointerDrag {
 public:
  Engine::Ref<Engine::SpriteView> Handle;  // below the bar
  bool IsHorizontal = false;

  Engine::Delegate<void(float)> Moved;  // to which part of the list's way: 0 is left or bottom

  void Show(float place, float visiblePart);  // place: as above
  float Thickness() const;
  void SetLength(float length);  // for a bar without a CanvasBox, which has its length from there

  void OnPointerPress(const Engine::PointerEvent& event) override;
  void OnPointerDrag(const Engine::PointerEvent& event) override;
  static void Describe(Engine::TypeBuilder<ScrollBar>& type);

 private:
  float Along(Engine::Vec2 point) const { return IsHorizontal ? point.X : point.Y; }
  float HandleLength() const { return Along(Handle->Size()); }

  float _grip = 0;  // where the finger holds the handle, from its middle
};

}  // namespace Framework
