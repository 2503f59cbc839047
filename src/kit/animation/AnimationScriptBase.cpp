/*
 * Drives one play of an animation step: begin, delay, PlayAni, end. _isCompleted lets the end
 * through once per play, whether it comes from the animation, Kill, or switching off.
 */
#include "kit/animation/AnimationScriptBase.h"

#include "foundation/threading/CoroutineUtil.h"
#include "kit/animation/AnimationScriptGroup.h"

namespace App {

void AnimationScriptBase::BeginPlay() {
  _isCompleted = false;
  if (Started) Started();
}

Engine::Routine AnimationScriptBase::Play() {
  const Engine::Ref<AnimationScriptBase> self(this);
  BeginPlay();
  co_await Engine::Seconds(delay);
  // The step may have been destroyed or ended during the delay, and then it must not play.
  if (self && !_isCompleted) PlayAni();
}

void AnimationScriptBase::PlayNow() { Foundation::CoroutineUtil::StartCoroutine(Play()); }

Engine::Routine AnimationScriptBase::CompleteWithDelay(Engine::Ref<AnimationScriptBase> step, float seconds) {
  co_await Engine::Seconds(seconds);
  if (step) step->OnCompleted();
}

void AnimationScriptBase::OnCompleted() {
  if (_isCompleted) return;
  // Set before any callback, so that a nested call, such as the one from Destroy, returns at once.
  _isCompleted = true;
  const Engine::Ref<AnimationScriptBase> self(this);
  if (_father && !_isKill) {
    // The link is cleared first, so the group can take this step again while it handles the end.
    const auto father = std::exchange(_father, nullptr);
    father->OnChildCompleted(std::exchange(_asgIndex, 0));
  }
  // The group, like Ended below, may destroy this step.
  if (!self) return;
  if (Ended) Ended();
  if (self && isNeedDestroy) Destroy();
}

void AnimationScriptBase::Kill() {
  // Marked first, so OnCompleted skips the group. Ended still runs.
  MarkKilled();
  OnCompleted();
}

bool AnimationScriptBase::SetAsgFather(int index, AnimationScriptGroup* group) {
  if (_father) return false;
  _father = group;
  _asgIndex = index;
  return true;
}

void AnimationScriptBase::OnDisabled() {
  StopRoutines();
  OnCompleted();
}

void AnimationScriptBase::Describe(Engine::TypeBuilder<AnimationScriptBase>& type) {
  using T = AnimationScriptBase;
  type.Members<&T::delay, &T::isNeedDestroy, &T::PlayNow>();
}

}  // namespace App
