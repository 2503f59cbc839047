/*
 * Turns pointer events into either a tap or a drag, and leaves the response to OnTapped and
 * OnDropped.
 */
#include "app/debug/DraggedButton.h"

#include "engine/scene/Node.h"

using Engine::PointerEvent;

namespace App {

Engine::CanvasBox& DraggedButton::Box() const { return *Owner()->Get<Engine::CanvasBox>(); }

Engine::Vec2 DraggedButton::PointerOnCanvas(const PointerEvent& event) const {
  return Owner()->Parent()->ToLocal(event.World);
}

void DraggedButton::OnPointerPress(const PointerEvent& event) {
  // Keeps the grip: pressed at X 130 with the button at 100, the offset is 30, and a pointer at
  // 180 moves it to 150.
  _offsetPos = PointerOnCanvas(event) - Box().AnchoredPosition();
  _isDragged = false;
}

void DraggedButton::OnPointerDrag(const PointerEvent& event) {
  Box().SetAnchoredPosition(PointerOnCanvas(event) - _offsetPos);
  _isDragged = true;
}

void DraggedButton::OnPointerClick(const PointerEvent&) {
  // A click that follows a drag is not a tap.
  if (!_isDragged) OnTapped();
}

}  // namespace App
