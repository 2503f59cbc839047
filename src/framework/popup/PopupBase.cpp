#include "framework/popup/PopupBase.h"

#include <utility>

#include "engine/draw/SpriteView.h"
#include "engine/motion/Sequence.h"
#include "engine/scene/Node.h"

namespace Framework {

using Engine::Action;
using Engine::Bind;

void PopupBase::Init(const PopupParam& param, Action popFinishAction) {
  TakeParam(param);
  _popupCloseAction = std::move(popFinishAction);
  Owner()->SetActive(true);
  CallLifeFunction(ViewStatus::OnInit);
}

void PopupBase::InvokeCloseAction() {
  const Action action = _popupCloseAction;
  if (action) action();
}

void PopupBase::ShowView(bool animated, bool coverAnimated, Action finishAction) {
  _showViewFinishAction = std::move(finishAction);
  Owner()->SetActive(true);
  CallLifeFunction(ViewStatus::WillAppear);
  if (Status() != ViewStatus::WillAppear) return;  // closed by its own hook
  if (cover) {
    constexpr float Seconds = 0.35f;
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
  Engine::Node& content = *contentTransform;
  if (!animated) {
    content.SetLocalScale(GetContentScale());
    return finishAction();
  }
  content.SetLocalScale(1.03f);
  _contentBounce = Engine::Sequence()
                       .Append(Engine::Tween::Scale(content, 0.98f, 0.15f))
                       .Append(Engine::Tween::Scale(content, GetContentScale(), 0.07f))
                       .OnComplete(std::move(finishAction));
}

void PopupBase::FinishShow() {
  if (Status() != ViewStatus::WillAppear) return;
  CallLifeFunction(ViewStatus::DidAppear);
  if (const Action finish = std::exchange(_showViewFinishAction, nullptr)) finish();
}

void PopupBase::HideView(bool animated, bool /*coverAnimated*/, Action finishAction) {
  _hideViewFinishAction = std::move(finishAction);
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

void PopupBase::HideContent(bool /*animated*/, Action finishAction) { finishAction(); }

void PopupBase::FinishHide() {
  Owner()->SetActive(false);
  CallLifeFunction(ViewStatus::DidDisAppear);
  if (const Action finish = std::exchange(_hideViewFinishAction, nullptr)) finish();
}

void PopupBase::Describe(Engine::TypeBuilder<PopupBase>& type) {
  type.Member("Cover", &PopupBase::cover);
  type.Member("ContentTransform", &PopupBase::contentTransform);
}

}  // namespace Framework
