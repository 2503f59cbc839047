/*
 * Shows and hides a button by the way a vertical list is scrolled. Each ValueChanged of the bound
 * scroll leads to OnScroll, which compares the height with _lastY and calls Show on a change; a
 * click sends the list to its first item.
 */
#include "uikit/list/RecycleBtnToTop.h"

#include "engine/input/Input.h"
#include "uikit/input/MgrInput.h"
#include "uikit/list/RecycleView.h"
#include "uikit/list/ScrollRectFaster.h"
#include "uikit/screen/_Global.h"

namespace UiKit {

using Engine::CanvasBox;
using Engine::Tween;
using Engine::Vec2;

void RecycleBtnToTop::Init(ScrollRectFaster* rectFaster, RecycleView* recycleView, float showAnchoredPositionY,
                           float hideAnchoredPositionY) {
  if (isFitBottom) Rect()->SetAnchoredPosition(Rect()->AnchoredPosition() + Vec2{0, _Global::SafeBottom()});
  _showAnchoredPositionY = showAnchoredPositionY;
  _hideAnchoredPositionY = hideAnchoredPositionY;
  BindScrollView(rectFaster, recycleView);
  MgrInput::Get(Owner())->onClick = Engine::Bind(this, &RecycleBtnToTop::OnClick);
  Show(false);
}

void RecycleBtnToTop::BindScrollView(ScrollRectFaster* rectFaster, RecycleView* recycleView) {
  // Taken off the former list first; otherwise that one would go on showing and hiding the button,
  // now by the new list's height.
  if (_rectFaster) _rectFaster->ValueChanged.Remove(Engine::Bind(this, &RecycleBtnToTop::OnScroll));
  rectFaster->ValueChanged.Add(Engine::Bind(this, &RecycleBtnToTop::OnScroll));
  _rectFaster = rectFaster;
  _recycleView = recycleView;
}

void RecycleBtnToTop::OnScroll() {
  if (_rectFaster->Horizontal) return;
  const float y = _rectFaster->Content->AnchoredPosition().Y;
  const bool isBack = Engine::Input::Instance().TouchCount() > 0 && y > FarDown && y < _lastY;
  // Small steps down leave both the button and _lastY alone, so they add up: shown at 4990, it
  // stays at 4995 and goes at 5001. A glide back without a touch changes nothing either until it
  // is above FarDown.
  if (!isBack && y >= FarDown && y - _lastY <= HideThreshold) return;
  if (_isShown != isBack) Show(isBack);
  _lastY = y;
}

void RecycleBtnToTop::Show(bool isShown) {
  // Tweens still running from the last change would write the same alpha and height as the new
  // ones.
  _moving.Kill();
  _fading.Kill();
  _isShown = isShown;
  if (auto* area = Owner()->Get<Engine::BoxArea>()) area->SetEnabled(isShown);
  auto* group = Owner()->GetOrAdd<Engine::GroupAlpha>();
  _fading = Tween::Fade(*group, isShown ? 1.0f : 0.0f, isShown ? 0.28f : 0.18f).Ease(Engine::Ease::OutQuart);
  const auto height = [](const CanvasBox& box) { return box.AnchoredPosition().Y; };
  const auto setHeight = [](CanvasBox& box, float y) { box.SetAnchoredPosition({box.AnchoredPosition().X, y}); };
  _moving = Tween::Of(*Rect(), height, setHeight, isShown ? _showAnchoredPositionY : _hideAnchoredPositionY, 0.28f)
                .Ease(Engine::Ease::OutQuart);
}

void RecycleBtnToTop::OnClick() {
  Clicked.CallGuarded("the way to the top");
  if (_recycleView) _recycleView->ScrollToIndex(0, true);
}

void RecycleBtnToTop::OnDisabled() {
  // Before a list is bound there are no heights to move to.
  if (_rectFaster) Show(false);
}

}  // namespace UiKit
