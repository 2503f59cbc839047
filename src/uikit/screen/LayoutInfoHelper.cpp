/*
 * Works out screen measures from the canvas margins that _Global gives, so they need
 * _Global::Init.
 */
#include "uikit/screen/LayoutInfoHelper.h"

#include "engine/draw/Screen.h"
#include "uikit/screen/_Global.h"

namespace UiKit {

float LayoutInfoHelper::BottomAdHeight() { return _Global::SafeBottom(); }

float LayoutInfoHelper::PenScrollViewHeight() { return _Global::IsPad ? 165 : 186; }

float LayoutInfoHelper::ColorPanelCenterPositionY() {
  // Half the difference between what is taken below and above, measured from the canvas centre: a
  // phone without margins gives (186 - 60) / 2 = 63.
  return (_Global::SafeBottom() + PenScrollViewHeight() - _Global::SafeTop() - ColorPanelTopHeight()) * 0.5f;
}

Engine::Vec2 LayoutInfoHelper::GetRectCenterScreenPos(const Engine::CanvasBox& box) {
  const Engine::Corners4 corners = box.WorldCorners();
  return Engine::Screen::Instance().ToPixels((corners[0] + corners[2]) / 2);
}

}  // namespace UiKit
