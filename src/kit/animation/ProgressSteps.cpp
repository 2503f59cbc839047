/*
 * Counts a value from a start to a target by the game clock and shows it as text, bar or marker.
 * SetProgressInfo must come before the play, as it sets the range and the duration; Begin starts
 * the clock, OnUpdate computes the value and UpdateAll passes it to the overridable displays. The
 * marker step also runs a tween with the same duration and easing.
 */
#include "kit/animation/ProgressSteps.h"

#include <algorithm>

#include "engine/base/GameTime.h"
#include "foundation/log/LogManager.h"

namespace App {

namespace {
void LogFault(const char* fault) { Foundation::LogManager::LogFatal(fault, nullptr, "AnimationScript", "P2"); }
// Cuts off the fraction, so 29.9 shows as 29 and a number appears once it is fully reached.
std::string Whole(float number) { return std::to_string(static_cast<int>(number)); }
}  // namespace

void AnimationScriptProgress::SetProgressInfo(float startP, float targetP, float maxP, Engine::Easing curve) {
  if (maxP <= 0) {
    LogFault("AnimationScriptProgress targetProgress less than 0 ");
    maxP = 1;
  }
  _maxProgress = maxP;
  _startProgress = _nowProgress = std::min(startP, maxP);
  _targetProgress = std::min(targetP, maxP);
  // A part of the range takes its share of the time: with wholeDuration 2, going from 30 to 80 out
  // of 100 takes 1 second. A target not above the start gives zero or less, which Begin answers by
  // ending the step.
  _duration = wholeDuration * (_targetProgress - _startProgress) / maxP;
  _progressCurve = std::move(curve);
}

bool AnimationScriptProgress::Begin() {
  _startTime = Engine::GameTime::Now();
  if (_duration > 0) return true;
  LogFault("duration less than 0 ");
  OnCompleted();
  return false;
}

void AnimationScriptProgress::PlayAni() { Begin(); }

void AnimationScriptProgress::OnUpdate() {
  if (_startTime < 0) return;
  // The difference is taken in double before the cast, which keeps short times exact even when the
  // clock's value is large.
  const auto passed = static_cast<float>(Engine::GameTime::Now() - _startTime);
  if (passed >= _duration) return OnCompleted();
  _nowProgress = _startProgress + _progressCurve(passed / _duration) * (_targetProgress - _startProgress);
  UpdateAll();
}

void AnimationScriptProgress::OnCompleted() {
  // Stops OnUpdate. The target is set outright, since the last frame seldom falls on the exact
  // end.
  _startTime = -1;
  _nowProgress = _targetProgress;
  // Must come before the base call, because UpdateAll draws nothing once the step counts as
  // completed.
  UpdateAll();
  AnimationScriptBase::OnCompleted();
}

void AnimationScriptProgress::UpdateAll() {
  if (IsCompleted()) return;
  UpdateText();
  UpdateOther();
}

void AnimationScriptProgress::UpdateText() {
  if (progressText) progressText->SetText(Whole(_nowProgress) + "/" + Whole(_maxProgress));
}

void AnimationScriptSpriteProgress::UpdateOther() {
  if (!spriteRenderer) return;
  // The maximum stays above zero, as SetProgressInfo replaces other values by 1. At 30 of 100, a
  // maxWidth of 200 gives a bar of 60.
  const float share = _nowProgress / _maxProgress;
  spriteRenderer->SetSize(isChangeWidth ? Engine::Vec2{maxWidth * share, maxHeight}
                                        : Engine::Vec2{maxWidth, maxHeight * share});
}

Engine::Vec2 AnimationScriptMoveTweenProgress::PlaceOf(float progress) const {
  return Engine::Vec2::Lerp(startPos, endPos, progress / _maxProgress);
}

void AnimationScriptMoveTweenProgress::UpdateText() {
  if (progressText) progressText->SetText(Whole(_nowProgress));
}

void AnimationScriptMoveTweenProgress::PlayAni() {
  // The label takes over the tween's easing, so that number and marker advance alike.
  if (doAni) _progressCurve = doAni->Ease;
  // When Begin returns false the step has already ended and the tween must stay untouched. Without
  // a tween the clock still runs and counts the label.
  if (!Begin() || !doAni) return;
  ResetStartAni();
  doAni->SetEnd(GetEndAniPos());
  doAni->Duration = _duration;
  doAni->ReplaceCompleted(Engine::Bind(static_cast<AnimationScriptBase*>(this), &AnimationScriptBase::OnCompleted));
  doAni->Play();
}

void AnimationScriptMoveTweenProgress::ResetStartAni() {
  if (isLocalMove) {
    Owner()->SetLocalPosition(GetStartAniPos());
  } else {
    Owner()->SetWorldPosition(GetStartAniPos());
  }
  UpdateText();
}

void AnimationScriptProgress::Describe(Engine::TypeBuilder<AnimationScriptProgress>& type) {
  type.Base<AnimationScriptBase>();
  type.Members<&AnimationScriptProgress::progressText, &AnimationScriptProgress::wholeDuration>();
}

void AnimationScriptSpriteProgress::Describe(Engine::TypeBuilder<AnimationScriptSpriteProgress>& type) {
  using T = AnimationScriptSpriteProgress;
  type.Base<AnimationScriptProgress>();
  type.Members<&T::spriteRenderer, &T::isChangeWidth, &T::maxWidth, &T::maxHeight>();
}

void AnimationScriptMoveTweenProgress::Describe(Engine::TypeBuilder<AnimationScriptMoveTweenProgress>& type) {
  using T = AnimationScriptMoveTweenProgress;
  type.Base<AnimationScriptProgress>();
  type.Members<&T::startPos, &T::endPos, &T::doAni, &T::isLocalMove>();
}

void AnimationScriptWaterRaceMove::Describe(Engine::TypeBuilder<AnimationScriptWaterRaceMove>& type) {
  type.Base<AnimationScriptMoveTweenProgress>();
  type.Members<&AnimationScriptWaterRaceMove::endExPos>();
}

}  // namespace App
