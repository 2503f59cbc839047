/*
 * Carries out the single steps: animator, tween, particles, pause, action, and the creation or
 * destruction of objects. PlayAni starts the work, and the step ends through OnCompleted, called
 * at once, by a timer, by a tween or by Continue and Skip. A step that lacks what it should play
 * ends immediately, so that a group waiting for it can go on.
 */
#include "kit/animation/Steps.h"

#include "foundation/threading/CoroutineUtil.h"
#include "kit/animation/AnimationScriptGroup.h"

namespace App {

using Engine::Bind;
using Engine::TypeBuilder;

void AnimationScriptAnimator::PlayAni() {
  if (!animator) return OnCompleted();
  // Continue switches the animator off, so a further play has to switch it on again.
  animator->SetEnabled(true);
  animator->KeepsState = true;
  animator->SetTrigger(animatorTriggerName);
  // Without the timer, or with a negative time, nothing here ends the step; it holds until
  // Continue or Skip.
  if (completeByTimer && completeTime >= 0) {
    Foundation::CoroutineUtil::StartCoroutine(CompleteWithDelay(this, completeTime));
  }
}

void AnimationScriptAnimator::Continue() {
  if (animator) animator->SetEnabled(false);
  OnCompleted();
}

void AnimationScriptTween::PlayAni() {
  if (!doAni) return OnCompleted();
  doAni->ReplaceCompleted(Bind(static_cast<AnimationScriptBase*>(this), &AnimationScriptBase::OnCompleted));
  doAni->Play();
}

void AnimationScriptMoveDeltaTween::PlayAni() {
  // The end is computed at the play: from (5,0) with dirPos (0,3) it is (5,3), and a second play
  // goes on from there. A missing tween is left to the base.
  if (doAni) doAni->SetEnd(Owner()->WorldPosition() + dirPos);
  AnimationScriptTween::PlayAni();
}

void AnimationScriptParticle::PlayAni() {
  if (!particle || !Owner()->ActiveInTree() || !particle->Owner()->ActiveInTree()) return OnCompleted();
  particle->Play();
  // Looping particles get no timer, so Skip has to end them.
  if (!particle->IsLooping()) StartRoutine(CompleteWithDelay(this, particle->Seconds()));
}

void AnimationScriptParticle::Skip() {
  if (particle) particle->Stop();
  OnCompleted();
}

void AnimationScriptWait::PlayAni() {
  if (timeOut >= 0) StartRoutine(CompleteWithDelay(this, timeOut));
}

void AnimationScriptDoAction::PlayAni() {
  // DoPlay runs before DoSomething, and the step ends within this same call.
  if (DoPlay) DoPlay();
  DoSomething();
  OnCompleted();
}

void AnimationScriptSceneObjectCreate::PlayAni() {
  if (DoPlay) DoPlay();
  _createGo = go ? go->Copy(Owner()) : nullptr;
  auto* group = _createGo ? _createGo->Get<AnimationScriptGroup>() : nullptr;
  // Without a copy or a group on it there is nothing to wait for; OnCompleted also destroys a copy
  // already made.
  if (!group) return OnCompleted();
  _createGo->SetActive(true);
  // Replaces an end action that the copied group may have had. The copy's group must hold steps,
  // or this step does not end by itself.
  group->Ended = Bind(static_cast<AnimationScriptBase*>(this), &AnimationScriptBase::OnCompleted);
  StartRoutine(group->Play());
}

void AnimationScriptSceneObjectCreate::OnCompleted() {
  // The member is emptied first, so a repeated call finds no copy. The local reference lets the
  // copy be destroyed last, without touching this step after the base call.
  const auto copy = std::exchange(_createGo, nullptr);
  AnimationScriptBase::OnCompleted();
  if (copy) copy->Destroy();
}

void AnimationScriptSceneObjectDestroy::OnCompleted() {
  // Taken before the base call, after which the step may no longer be there to ask for its owner.
  const Engine::Ref<Engine::Node> owner = Owner();
  AnimationScriptBase::OnCompleted();
  if (owner) owner->Destroy();
}

void AnimationScriptAnimator::Describe(TypeBuilder<AnimationScriptAnimator>& type) {
  using T = AnimationScriptAnimator;
  type.Base<AnimationScriptBase>();
  type.Members<&T::animator, &T::completeByTimer, &T::completeTime, &T::isCycle, &T::animatorTriggerName>();
}

void AnimationScriptTween::Describe(TypeBuilder<AnimationScriptTween>& type) {
  type.Base<AnimationScriptBase>();
  type.Members<&AnimationScriptTween::doAni>();
}

void AnimationScriptMoveDeltaTween::Describe(TypeBuilder<AnimationScriptMoveDeltaTween>& type) {
  type.Base<AnimationScriptTween>();
  type.Members<&AnimationScriptMoveDeltaTween::dirPos>();
}

void AnimationScriptParticle::Describe(TypeBuilder<AnimationScriptParticle>& type) {
  type.Base<AnimationScriptBase>();
  type.Members<&AnimationScriptParticle::particle>();
}

void AnimationScriptWait::Describe(TypeBuilder<AnimationScriptWait>& type) {
  type.Base<AnimationScriptBase>();
  type.Members<&AnimationScriptWait::timeOut>();
}

void AnimationScriptSceneObjectActive::Describe(TypeBuilder<AnimationScriptSceneObjectActive>& type) {
  type.Base<AnimationScriptBase>();
  type.Members<&AnimationScriptSceneObjectActive::showActive>();
}

void AnimationScriptSceneObjectCreate::Describe(TypeBuilder<AnimationScriptSceneObjectCreate>& type) {
  type.Base<AnimationScriptBase>();
  // The copy in _createGo belongs to a single play and is not listed.
  type.Members<&AnimationScriptSceneObjectCreate::go>();
}

}  // namespace App
