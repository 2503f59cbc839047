/*
 * Follows a box in the world and tells the derived class when it enters or leaves the widened
 * canvas. OnEnabled sets the starting state silently, and OnLateUpdate reports changes from then
 * on.
 */
#include "uikit/screen/ScreenRectBehaviour.h"

#include <cmath>

#include "engine/draw/Screen.h"
#include "uikit/screen/_Global.h"

namespace UiKit {

using Engine::Vec2;

namespace {

constexpr float Difference = 0.001f;

bool IsClose(Vec2 a, Vec2 b) { return std::abs(a.X - b.X) <= Difference && std::abs(a.Y - b.Y) <= Difference; }

}  // namespace

void ScreenRectBehaviour::OnEnabled() {
  // Read only here, so a new offset takes effect when the component is next enabled.
  _screenExtends = GetScreenExtendOffset() + Vec2{1, 1};
  CheckVisible();
}

void ScreenRectBehaviour::OnLateUpdate() {
  if (CheckVisible()) OnScreenVisibleChange(_inScreen);
}

bool ScreenRectBehaviour::CheckVisible() {
  const Engine::Rect& view = Engine::Screen::Instance().View();
  const Engine::Corners4 corners = Rect()->WorldCorners();
  // Compares with the last corners that were worked on, not with those of the last frame, so slow
  // movement adds up until it is noticed.
  if (view == _view && IsClose(corners[0], _low) && IsClose(corners[2], _high)) return false;
  _view = view;
  _low = corners[0];
  _high = corners[2];

  const Vec2 canvas = _Global::CanvasSize();
  // With a view from -5 to 5 and a canvas 1080 wide, world X 0 becomes 540.
  const auto onCanvas = [&](Vec2 point) { return (point - Vec2{view.X, view.Y}) / view.Size() * canvas; };
  const Vec2 low = onCanvas(_low);
  const Vec2 high = onCanvas(_high);
  const bool isInside = high.X >= -_screenExtends.X && high.Y >= -_screenExtends.Y &&
                        low.X <= canvas.X + _screenExtends.X && low.Y <= canvas.Y + _screenExtends.Y;
  return std::exchange(_inScreen, isInside) != isInside;
}

}  // namespace UiKit
