/*
 * Counts a bar and its percent text up to each reported progress, then fades the panel when play
 * begins. OnTweenProgress starts a tween that drives both bar and text. NeedWaitAnim reads that
 * same tween, so GetEnterPlayAnim holds the fade back until the count has ended and the show state
 * is over.
 */
#include "uikit/widgets/LoadProcessSqueezeColor.h"

#include "engine/scene/Node.h"
#include "uikit/screen/_Global.h"

namespace UiKit {

using Engine::Routine;
using Engine::Tween;

void LoadProcessSqueezeColor::OnStart() {
  // The base calls the view-start delegate, so that runs before the bar gets its colour, icon and
  // width.
  LoadProcessViewBase::OnStart();
  InitView();
}

void LoadProcessSqueezeColor::InitView() {
  _progressBar->SetFgImageColor({0, 0, 1, 1});
  if (_progressBar->Icon && _iconImage) _progressBar->Icon->SetSprite(_iconImage);
  _progressRect->SetWidth(_Global::IsPad ? 1200 : 800);
}

void LoadProcessSqueezeColor::OnTweenProgress(float progress) {
  const float part = progress * 0.01f;
  // Whole percents only: without a curve, 45.7 becomes 0.457 and then 45.
  const float target = std::trunc((_progressCurve.IsEmpty() ? part : _progressCurve.At(part)) * 100);
  // Two live tweens would both write to the bar. The new one starts from the value that the bar
  // has now.
  _progressTween.Kill();
  _progressTween = Tween::Number(static_cast<float>(_progressBar->Progress()), target, _progressDelay,
                                 Engine::Bind(this,
                                              [this](float value) {
                                                const int shown = static_cast<int>(value);
                                                _progressBar->Change(shown);
                                                _progressText->SetText(std::to_string(shown) + "%");
                                              }))
                       .Ease(Engine::Ease::OutCubic);
}

Routine LoadProcessSqueezeColor::GetShowAnim() { co_return; }
Routine LoadProcessSqueezeColor::GetHideAnim() { co_return; }

Routine LoadProcessSqueezeColor::GetEnterPlayAnim(Engine::Action beforeAnimeStart) {
  while (NeedWaitAnim()) co_await Engine::NextFrame();
  // Comes after the wait and before the fade, so its work is done while the panel has not begun to
  // fade.
  beforeAnimeStart();
  const Tween fading = Tween::Fade(*_panelGroup, 0, 0.28f).Ease(Engine::Ease::InOutCubic);
  while (fading.IsPlaying()) co_await Engine::NextFrame();
}

void LoadProcessSqueezeColor::SetBackButtonEnable(bool isEnabled) {
  if (_buttonObj) _buttonObj->SetActive(isEnabled);
}

void LoadProcessSqueezeColor::Describe(Engine::TypeBuilder<LoadProcessSqueezeColor>& type) {
  using View = LoadProcessSqueezeColor;
  type.Members<&View::_panelGroup, &View::_buttonObj, &View::_backButton, &View::_progressRect, &View::_progressBar,
               &View::_progressText, &View::_progressCurve, &View::_progressDelay, &View::_iconImage>();
}

}  // namespace UiKit
