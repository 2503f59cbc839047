/*
 * Readies a rented view and places it in the list's content by its box's size and pivot.
 */
#include "uikit/list/ViewHolder.h"

#include "engine/input/BoxArea.h"

namespace UiKit {

void ViewHolder::OnRent() {
  Owner()->SetActive(true);
  Owner()->SetLocalScale(1);
  if (auto* area = Owner()->Get<Engine::BoxArea>()) area->SetEnabled(true);
}

void ViewHolder::BindIndex(float place, bool isHorizontal, int index) {
  Position = index;
  Engine::CanvasBox* box = Rect();
  const Engine::Vec2 size = box->Size();
  Engine::Vec2 anchored = box->AnchoredPosition();
  if (isHorizontal) {
    anchored.X = place + size.X * box->Pivot().X;
  } else {
    // Y grows upwards, so places further down are negative: place 200, height 100 and pivot 0.5
    // give -250.
    anchored.Y = -place - size.Y * (1 - box->Pivot().Y);
  }
  box->SetAnchoredPosition(anchored);
}

}  // namespace UiKit
