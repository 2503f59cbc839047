/*
 * Runs a popup from its push to its end: it takes the parameter, fits the content into the free
 * area, plays the entrance and reports each stage to the life cycle hooks. Showing and hiding each
 * store a finish action, which is called once the matching status has been reached. Since hooks
 * and actions may close the popup midway, the status is checked again before going on.
 */
#include "framework/popup/PopupBase.h"

#include <algorithm>

#include "engine/draw/SpriteView.h"
#include "engine/motion/Sequence.h"
#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"
#include "framework/popup/PopupExtent.h"

namespace Framework {

using Engine::Action;
using Engine::Bind;
using Engine::Rect;
using Engine::Vec2;

void PopupBase::Init(const PopupParam& param, Action popFinishAction) {
  // Comes first because it throws on a parameter of the wrong class; the close action and the
  // status are then still untouched.
  TakeParam(param);
  _popupCloseAction = std::move(popFinishAction);
  Owner()->SetActive(true);
  CallLifeFunction(ViewStatus::OnInit);
}

void PopupBase::InvokeCloseAction() {
  // Runs a copy, because the action may lead to the member being replaced or emptied while it
  // runs.
  const Action action = _popupCloseAction;
  if (action) action();
}

void PopupBase::ShowView(bool animated, bool coverAnimated, Action finishAction) {
  _showViewFinishAction = std::move(finishAction);
  if (!cover) FitContent();  // before its parts take their places in it
  Owner()->SetActive(true);
  CallLifeFunction(ViewStatus::WillAppear);
  if (Status() != ViewStatus::WillAppear) return;  // closed by its own hook
  if (cover) {
    constexpr float Seconds = 0.35f;
    // A fade left from an earlier showing would go on changing the alpha set below.
    _coverFade.Kill();
    cover->Owner()->SetActive(true);
    cover->SetAlpha(coverAnimated ? 0 : CoverAlpha);
    if (coverAnimated) _coverFade = Engine::Tween::Fade(*cover, CoverAlpha, Seconds);
  }
  _contentBounce.Kill();
  ShowContent(animated, Bind(this, &PopupBase::FinishShow));
}

void PopupBase::ShowContent(bool animated, Action finishAction) {
  if (!contentTransform) return finishAction();
  FitContent();
  if (!animated) return finishAction();
  Engine::Node& content = *contentTransform;
  // The bounce is relative to the fitted scale, which it goes back to at its end: at a scale of
  // 0.8 it runs from 0.824 over 0.784 to 0.8.
  const Vec2 scale = content.LocalScale();
  content.SetLocalScale(scale * 1.03f);
  _contentBounce = Engine::Sequence()
                       .Append(Engine::Tween::Scale(content, scale * 0.98f, 0.15f))
                       .Append(Engine::Tween::Scale(content, scale, 0.07f))
                       .OnComplete(std::move(finishAction));
}

void PopupBase::FitContent() {
  if (!contentTransform) return;
  Engine::Node& content = *contentTransform;
  // Takes back the last shift before measuring, otherwise repeated fitting would add one shift to
  // another.
  PutContentBack();
  content.SetLocalScale(GetContentScale());
  if (!cover) return FitScreen();
  const Rect needed = PopupExtent::Of(content);
  const Rect room = LayoutControl::GetFreeArea();
  // At most 1, so content is only ever made smaller: a height of 12.5 in a room of 10 gives 0.8.
  const float factor = std::min(1.0f, room.Height / needed.Height);
  content.SetLocalScale(GetContentScale() * factor);
  const float middle = content.WorldPosition().Y;
  // Scaling keeps the content's own position in place, so both edges move towards it. With a room
  // from -5 to 5, content from -4 to 8.5 and its position at 0, the edges become -3.2 and 6.8, and
  // the shift is -1.8.
  const float top = middle + (needed.Top() - middle) * factor;
  const float bottom = middle + (needed.Y - middle) * factor;
  _shift = {0, std::min(room.Top() - top, 0.0f) + std::max(room.Y - bottom, 0.0f)};
  content.SetLocalPosition(content.LocalPosition() + _shift);
}

void PopupBase::FitAnew() {
  if (Status() != ViewStatus::WillAppear && Status() != ViewStatus::DidAppear) return;
  _contentBounce.Kill();
  FitContent();
  // The killed bounce can no longer report its end, so that is done here; a popup that has already
  // appeared is left as it is.
  FinishShow();
}

Vec2 PopupBase::ScaleFor(float height) {
  const float scale = std::min(1.0f, LayoutControl::GetScreenSize().Y / height);
  return {scale, scale};
}

void PopupBase::PutContentBack() {
  if (contentTransform) contentTransform->SetLocalPosition(contentTransform->LocalPosition() - _shift);
  _shift = {};
}

void PopupBase::FinishShow() {
  if (Status() != ViewStatus::WillAppear) return;
  CallLifeFunction(ViewStatus::DidAppear);
  // Emptied before the call, so an action that shows the popup again doesn't lose the new one.
  if (const Action finish = std::exchange(_showViewFinishAction, nullptr)) finish();
}

void PopupBase::HideView(bool animated, bool /*coverAnimated*/, Action finishAction) {
  _hideViewFinishAction = std::move(finishAction);
  // A popup hidden during its entrance first completes it, since WillDisappear may only follow
  // DidAppear.
  FinishShow();
  // Its end may have closed this very popup.
  if (Status() != ViewStatus::DidAppear) return;
  CallLifeFunction(ViewStatus::WillDisappear);
  _coverFade.Kill();
  _contentBounce.Kill();
  if (cover) {
    cover->Owner()->SetActive(true);
    cover->SetAlpha(0);
  }
  HideContent(animated, Bind(this, &PopupBase::FinishHide));
}

// Ends at once; a popup that animates its exit overrides this and calls the action when done.
void PopupBase::HideContent(bool /*animated*/, Action finishAction) { finishAction(); }

void PopupBase::FinishHide() {
  PutContentBack();
  Owner()->SetActive(false);
  CallLifeFunction(ViewStatus::DidDisAppear);
  if (const Action finish = std::exchange(_hideViewFinishAction, nullptr)) finish();
}

void PopupBase::Describe(Engine::TypeBuilder<PopupBase>& type) {
  type.Member("Cover", &PopupBase::cover);
  type.Member("ContentTransform", &PopupBase::contentTransform);
}

}  // namespace Framework
