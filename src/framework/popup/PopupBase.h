#pragma once

#include <utility>

#include "engine/base/Tracked.h"
#include "engine/motion/Tween.h"
#include "framework/popup/IPopup.h"

namespace Engine {
class SpriteView;
}

namespace Framework {

// All of a popup that does not depend on the class of its parameter: the cover fades in behind the content, the
// content bounces once. In a window that is too low for it the content becomes smaller, so that it can be closed.
class PopupBase : public LifeCircleView, public IPopupInternal {
 public:
  static constexpr float CoverAlpha = 0.8f;

  bool CanBeOnTopOfOtherPopup() const override { return true; }
  bool CanBeAutoDeactive() const override { return true; }
  bool CanBeReusable() const override { return true; }

  Engine::Node* PopupNode() const final { return Owner(); }
  ViewStatus GetViewStatus() const final { return Status(); }
  void Init(const PopupParam& param, Engine::Action popFinishAction) final;
  void Finish() final { CallLifeFunction(ViewStatus::OnFinish); }
  void ShowView(bool animated, bool coverAnimated, Engine::Action finishAction) final;
  void HideView(bool animated, bool coverAnimated, Engine::Action finishAction) final;
  void InvokeCloseAction() final;
  bool CanFitAnew() const override { return true; }
  void FitAnew() final;

  // For a content that has changed while it is shown.
  void FitContent();

  // Popups describe it first: type.Base<PopupBase>().
  static void Describe(Engine::TypeBuilder<PopupBase>& type);

 protected:
  // Call finishAction once when it is done.
  virtual void ShowContent(bool animated, Engine::Action finishAction);
  virtual void HideContent(bool animated, Engine::Action finishAction);
  virtual Engine::Vec2 GetContentScale() const { return {1, 1}; }
  static Engine::Vec2 ScaleFor(float height);  // with which a content so high fits on low screens
  // For popups without a cover, which fill the window: lays out what depends on its height. Before they appear, and
  // again when it changes. AutoLayout and lists follow by themselves.
  virtual void FitScreen() {}

  virtual void TakeParam(const PopupParam& param) = 0;

  // For a popup that goes on where this one ends: Push<Thanks>({}, TakeCloseAction()). Nothing is told twice.
  Engine::Action TakeCloseAction() { return std::exchange(_popupCloseAction, nullptr); }

  // Set in the template; both may be missing.
  Engine::Ref<Engine::SpriteView> cover;
  Engine::Ref<Engine::Node> contentTransform;

 private:
  void FinishShow();
  void FinishHide();
  void PutContentBack();

  Engine::Action _popupCloseAction;
  Engine::Action _showViewFinishAction;
  Engine::Action _hideViewFinishAction;
  Engine::Vec2 _shift;  // what the content was moved to lie within the window
  Engine::Tween _coverFade;
  Engine::Tween _contentBounce;
};

}  // namespace Framework
