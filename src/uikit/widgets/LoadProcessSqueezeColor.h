#pragma once

#include "engine/draw/GroupAlpha.h"
#include "engine/motion/Curve.h"
#include "engine/motion/Tween.h"
#include "engine/text/TextView.h"
#include "uikit/widgets/LoadProcessViewBase.h"
#include "uikit/widgets/ProgressBar.h"

namespace UiKit {

// A loading view with a bar that counts up to each progress, and fades out when play begins.
class LoadProcessSqueezeColor : public LoadProcessViewBase {
 public:
  bool NeedWaitAnim() const override { return _progressTween.IsPlaying() || ShowState(); }
  Engine::Routine GetShowAnim() override;
  Engine::Routine GetHideAnim() override;
  Engine::Routine GetEnterPlayAnim(Engine::Action beforeAnimeStart) override;
  UiKit::BackButton* BackButton() const override { return backButton.Get(); }
  void SetBackButtonEnable(bool isEnabled) override;

  void OnStart() override;
  static void Describe(Engine::TypeBuilder<LoadProcessSqueezeColor>& type);

 protected:
  virtual void InitView();
  void OnTweenProgress(float progress) override;

  Engine::Ref<Engine::GroupAlpha> panelGroup;  // the whole view
  Engine::Ref<Engine::Node> buttonObj;
  Engine::Ref<UiKit::BackButton> backButton;
  Engine::Ref<Engine::CanvasBox> progressRect;
  Engine::Ref<ProgressBar> progressBar;
  Engine::Ref<Engine::TextView> progressText;
  Engine::Curve progressCurve;  // from the progress that is told to the one that is shown, both up to 1
  float progressDelay = 0;      // seconds of each counting
  Engine::Sprite::Ptr iconImage;

 private:
  Engine::Tween _progressTween;
};

}  // namespace UiKit
