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
  UiKit::BackButton* BackButton() const override { return _backButton.Get(); }
  void SetBackButtonEnable(bool isEnabled) override;

  void OnStart() override;
  static void Describe(Engine::TypeBuilder<LoadProcessSqueezeColor>& type);

 protected:
  virtual void InitView();
  void OnTweenProgress(float progress) override;

  Engine::Ref<Engine::GroupAlpha> _panelGroup;  // the whole view
  Engine::Ref<Engine::Node> _buttonObj;
  Engine::Ref<UiKit::BackButton> _backButton;
  Engine::Ref<Engine::CanvasBox> _progressRect;
  Engine::Ref<ProgressBar> _progressBar;
  Engine::Ref<Engine::TextView> _progressText;
  Engine::Curve _progressCurve;  // from the progress that is told to the one that is shown, both up to 1
  float _progressDelay = 0;      // seconds of each counting
  Engine::Sprite::Ptr _iconImage;

 private:
  Engine::Tween _progressTween;
};

}  // namespace UiKit
