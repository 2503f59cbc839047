/*
 * Places a bubble's body and arrow around a point. SetClickPointPosition has to come before
 * UpdateAll, which reads the point, and it also notes the screen size that OnLateUpdate compares
 * in order to hide the bubble.
 */
#include "home/reward/BubbleBodyView.h"

#include <algorithm>

#include "framework/layout/LayoutControl.h"
#include "home/reward/CommonRewardAutoSize.h"

namespace Home {

using Engine::Vec2;

namespace {
constexpr float EdgeOfScreen = 0.15f;  // stays free
}

void BubbleBodyView::SetClickPointPosition(Vec2 position) {
  _clickPoint = position;
  _screen = Framework::LayoutControl::GetScreenSize();
  Owner()->SetWorldPosition({Owner()->WorldPosition().X, position.Y});
}

void BubbleBodyView::OnLateUpdate() {
  if (_screen != Framework::LayoutControl::GetScreenSize()) Owner()->SetActive(false);
}

void BubbleBodyView::UpdateAll(Vec2 size, float x, float left, float right) {
  _body->SetSize(size);
  const Vec2 half = size * WorldScale() / 2;
  // How far the body's centre may be from the middle: a screen 10 wide and a body 4 wide leave 5 -
  // 0.15 - 2 = 2.85. A body that is too wide gets 0 and is centred.
  const float room = std::max(0.0f, CommonRewardAutoSize::GetScreenWidth() / 2 - EdgeOfScreen - half.X);
  const bool isBelow = _clickPoint.Y >= _midPointY;
  const float distance = half.Y + _arrowHeight * WorldScale();
  _body->Owner()->SetWorldPosition(
      {std::clamp(x, -room, room), isBelow ? _clickPoint.Y - distance : _clickPoint.Y + distance});

  _upArrow->SetActive(isBelow);
  _downArrow->SetActive(!isBelow);
  // Measured after the body has moved, so the arrow still points at the place when the body was
  // held back at the edge. The division turns world units into the body's own.
  const float toClick = (_clickPoint.X - _body->Owner()->WorldPosition().X) / WorldScale();
  Engine::Node& arrow = isBelow ? *_upArrow : *_downArrow;
  arrow.SetLocalPosition({std::clamp(toClick, left, right), isBelow ? size.Y / 2 : -size.Y / 2});
}

void BubbleBodyView::Describe(Engine::TypeBuilder<BubbleBodyView>& type) {
  using T = BubbleBodyView;
  type.Members<&T::_body, &T::_upArrow, &T::_downArrow, &T::_midPointY, &T::_arrowHeight>();
}

}  // namespace Home
