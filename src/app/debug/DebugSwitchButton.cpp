/*
 * Lets a draggable switch open and close a grid of buttons that always lies on the side with more
 * room. A drop first brings the switch back into the canvas, then moves the grid to suit the new
 * place. The positions, and whether the grid is open, go to the stored settings.
 */
#include "app/debug/DebugSwitchButton.h"

#include <algorithm>

#include "engine/device/StoredSettings.h"
#include "engine/scene/Node.h"

using Engine::CanvasBox;
using Engine::StoredSettings;
using Engine::Vec2;

namespace App {

namespace {
constexpr const char* KeyX = "DebugSwitchButtonPosX";
constexpr const char* KeyY = "DebugSwitchButtonPosY";
constexpr const char* KeyState = "DebugButtonsState";
constexpr Vec2 Room{200, 100};  // that the button takes on the canvas
constexpr int Columns = 2;
}  // namespace

void DebugSwitchButton::OnCreated() {
  const Vec2 place = Box().AnchoredPosition();
  // Without a stored place the button stays where its template put it.
  Box().SetAnchoredPosition({StoredSettings::GetFloat(KeyX, place.X), StoredSettings::GetFloat(KeyY, place.Y)});
  SetAllButtonsPosOffset();
}

void DebugSwitchButton::OnTapped() { ShowButtons(!_allButtons->IsActive()); }

void DebugSwitchButton::OnDropped() {
  // The order matters: the grid's side is chosen from the position that this call has just
  // corrected.
  SetSwitchButtonPos();
  SetAllButtonsPosOffset();
  ShowButtons(false);
}

void DebugSwitchButton::ShowButtons(bool isShown) {
  _allButtons->SetActive(isShown);
  StoredSettings::SetInt(KeyState, isShown ? 1 : 0);
}

// The place is counted from the canvas's left top corner.
void DebugSwitchButton::SetSwitchButtonPos() {
  const Vec2 canvas = Owner()->Parent()->Get<CanvasBox>()->Size();
  const Vec2 place = Box().AnchoredPosition();
  // Y runs downwards as negative numbers. On a canvas of 1000 by 600, X is held to 0..800 and Y to
  // -500..0. The canvas must be no smaller than Room, or the limits of clamp would cross.
  const Vec2 inside{std::clamp(place.X, 0.0f, canvas.X - Room.X), std::clamp(place.Y, -(canvas.Y - Room.Y), 0.0f)};
  Box().SetAnchoredPosition(inside);
  StoredSettings::SetFloat(KeyX, inside.X);
  StoredSettings::SetFloat(KeyY, inside.Y);
}

void DebugSwitchButton::SetAllButtonsPosOffset() {
  const Vec2 canvas = Owner()->Parent()->Get<CanvasBox>()->Size();
  const Vec2 place = Box().AnchoredPosition();
  // Compares the middle of the button with that of the canvas: at a width of 1000, X = 350 gives
  // 450 < 500, which is left.
  const bool isLeft = place.X + Room.X / 2 < canvas.X / 2;
  const bool isUpper = place.Y > -canvas.Y / 2;
  _allButtons->Get<CanvasBox>()->SetAnchoredPosition(
      {isLeft ? _cellSize.X + 20 : -60 - 2 * _cellSize.X, isUpper ? 0 : _cellSize.Y});
  PlaceButtons(isLeft, isUpper);
}

// In a grid whose first cell lies next to the switch.
void DebugSwitchButton::PlaceButtons(bool fromLeft, bool fromTop) {
  const Vec2 corner{fromLeft ? 0.0f : 1.0f, fromTop ? 1.0f : 0.0f};
  // The step points away from the switch. With cells of 100 by 40, a spacing of 10 and the corner
  // at the left top it is (110, -50), so index 2 lands at (0, -50), the start of the second line.
  const Vec2 step = (_cellSize + _spacing) * Vec2{fromLeft ? 1.0f : -1.0f, fromTop ? -1.0f : 1.0f};
  int index = 0;
  for (Engine::Node* button : _allButtons->Children()) {
    // Hidden buttons use up no index, so they leave no gap in the grid.
    if (!button->IsActive()) continue;
    auto* box = button->Get<CanvasBox>();
    box->SetAnchorMin(corner);
    box->SetAnchorMax(corner);
    box->SetPivot(corner);
    box->SetSizeDelta(_cellSize);
    box->SetAnchoredPosition(step * Vec2{static_cast<float>(index % Columns), static_cast<float>(index / Columns)});
    ++index;
  }
}

void DebugSwitchButton::Describe(Engine::TypeBuilder<DebugSwitchButton>& type) {
  using T = DebugSwitchButton;
  type.Members<&T::_allButtons, &T::_cellSize, &T::_spacing>();
}

}  // namespace App
