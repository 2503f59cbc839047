/*
 * Turns a list's place and visible share into the position and length of a handle, and a finger's
 * position back into a place. SetLength must run before Show, which measures the bar's picture. A
 * press records the grip and goes on to the drag code, which reports through Moved and leaves the
 * handle where it is until the next Show.
 */
#include "framework/list/ScrollBar.h"

#include <algorithm>
#include <cmath>

#include "engine/input/BoxArea.h"
#include "engine/scene/Node.h"

namespace Framework {

using Engine::Rect;
using Engine::Vec2;

float ScrollBar::Thickness() const {
  const Vec2 size = Owner()->Get<Engine::SpriteView>()->Size();
  return IsHorizontal ? size.Y : size.X;
}

void ScrollBar::SetLength(float length) {
  const auto stretch = [&](auto* part) {
    const Vec2 size = part->Size();
    part->SetSize(IsHorizontal ? Vec2{length, size.Y} : Vec2{size.X, length});
  };
  stretch(Owner()->Get<Engine::SpriteView>());
  stretch(Owner()->Get<Engine::BoxArea>());
}

void ScrollBar::Show(float place, float visiblePart) {
  constexpr float Shortest = 3;  // times its thickness, or it could not be held
  const Rect way = Owner()->Get<Engine::SpriteView>()->LocalRect();
  const float whole = Along(way.Size());
  const float thickness = Thickness();
  // On a bar 10 long and 0.5 thick, a visible part of 0.1 would give 1, so the handle gets 1.5. At
  // place 1 its middle lies 4.25 from the centre and its end meets the bar's end.
  const float length = std::clamp(visiblePart * whole, std::min(Shortest * thickness, whole), whole);
  const float moved = (std::clamp(place, 0.0f, 1.0f) - 0.5f) * (whole - length);
  Handle->SetSize(IsHorizontal ? Vec2{length, thickness} : Vec2{thickness, length});
  Handle->Owner()->SetLocalPosition(way.Centre() + (IsHorizontal ? Vec2{moved, 0} : Vec2{0, moved}));
}

void ScrollBar::OnPointerPress(const Engine::PointerEvent& event) {
  _grip = Along(Handle->Owner()->ToLocal(event.World));
  if (std::abs(_grip) > HandleLength() / 2) _grip = 0;  // beside the handle: its middle comes there
  OnPointerDrag(event);
}

void ScrollBar::OnPointerDrag(const Engine::PointerEvent& event) {
  const Rect way = Owner()->Get<Engine::SpriteView>()->LocalRect();
  const float room = Along(way.Size()) - HandleLength();
  // A handle as long as the bar leaves no room to divide by.
  if (room <= 0 || !Moved) return;
  const float from = Along(Owner()->ToLocal(event.World) - way.Centre()) - _grip;
  Moved(std::clamp(from / room + 0.5f, 0.0f, 1.0f));
}

void ScrollBar::Describe(Engine::TypeBuilder<ScrollBar>& type) {
  type.Members<&ScrollBar::Handle, &ScrollBar::IsHorizontal>();
}

}  // namespace Framework
