#include "uikit/widgets/LoadProcessSqueezeColor.h"

#include "engine/scene/Node.h"
#include "uikit/screen/_Global.h"

namespace UiKit {

using Engine::Routine;
using Engine::Tween;

void LoadProcessSqueezeColor::OnStart() {
  LoadProcessViewBase::OnStart();
  InitView();
}

void LoadProcessSqueezeColor::InitView() {
  progressBar->SetFgImageColor({0, 0, 1, 1});
  if (progressBar->Icon && iconImage) progressBar->Icon->SetSprite(iconImage);
  progressRect->SetWidth(_Global::IsPad ? 1200 : 800);
}

void LoadProcessSqueezeColor::OnTweenProgress(float progress) {
  const float part = progress * 0.01f;
  const float target = std::trunc((progressCurve.IsEmpty() ? part : progressCurve.At(part)) * 100);
  _progressTween.Kill();
  _progressTween = Tween::Number(static_cast<float>(progressBar->Progress()), target, progressDelay,
                                 Engine::Bind(this,
                                              [this](float value) {
                                                const int shown = static_cast<int>(value);
                                                progressBar->Change(shown);
                                                progressText->SetText(std::to_string(shown) + "%");
                                              }))
                       .Ease(Engine::Ease::OutCubic);
}

Routine LoadProcessSqueezeColor::GetShowAnim() { co_return; }
Routine LoadProcessSqueezeColor::GetHideAnim() { co_return; }

Routine LoadProcessSqueezeColor::GetEnterPlayAnim(Engine::Action beforeAnimeStart) {
  while (NeedWaitAnim()) co_await Engine::NextFrame();
  beforeAnimeStart();
  const Tween fading = Tween::Fade(*panelGroup, 0, 0.28f).Ease(Engine::Ease::InOutCubic);
  while (fading.IsPlaying()) co_await Engine::NextFrame();
}

void LoadProcessSqueezeColor::SetBackButtonEnable(bool isEnabled) {
  if (buttonObj) buttonObj->SetActive(isEnabled);
}

void LoadProcessSqueezeColor::Describe(Engine::TypeBuilder<LoadProcessSqueezeColor>& type) {
  using View = LoadProcessSqueezeColor;
  type.Members<&View::panelGroup, &View::buttonObj, &View::backButton, &View::progressRect, &View::progressBar,
               &View::progressText, &View::progressCurve, &View::progressDelay, &View::iconImage>();
}

}  // namespace UiKit
