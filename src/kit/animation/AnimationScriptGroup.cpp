/*
 * Runs a list of steps in series or with staggered starts, and ends when as many steps have ended
 * as the list holds. Play starts the first step or the whole row; a step reports back through
 * OnChildCompleted, which counts it in _currentIndex and, in a series, starts the next one after
 * nextDelay. The same count tells Continue and Skip which step of a series is current.
 */
#include "kit/animation/AnimationScriptGroup.h"

#include <algorithm>

#include "foundation/threading/CoroutineUtil.h"

namespace App {

using Foundation::CoroutineUtil;

Engine::Routine AnimationScriptGroup::Play() {
  // The reference turns false once the group is destroyed, which can happen during a wait or
  // inside a started step, so it is tested before members are read again.
  const Engine::Ref<AnimationScriptGroup> self(this);
  _currentIndex = 0;
  BeginPlay();
  co_await Engine::Seconds(delay);
  if (!self || IsCompleted()) co_return;
  if (playType == AsgPlayType::Serial) {
    TryPlayByIndex(0);
    co_return;
  }
  for (int i = 0; self && !IsCompleted() && i < GetMaxIndex(); ++i) {
    TryPlayByIndex(i);
    if (self) co_await Engine::Seconds(nextDelay);
  }
}

void AnimationScriptGroup::TryPlayByIndex(int index) {
  if (index >= GetMaxIndex()) return;
  AnimationScriptBase* child = asList[index].Get();
  if (!child) {
    // An empty slot is counted at once; otherwise the count would stay below the size of the list
    // and the group could not end.
    OnChildCompleted(index);
  } else if (child->SetAsgFather(index, this)) {
    CoroutineUtil::StartCoroutine(child->Play());
  }
}

Engine::Routine AnimationScriptGroup::PlayNext(Engine::Ref<AnimationScriptGroup> group, int index) {
  co_await Engine::Seconds(group->nextDelay);
  if (group && !group->IsCompleted()) group->TryPlayByIndex(index);
}

void AnimationScriptGroup::OnChildCompleted(int index) {
  // With three steps the count goes 1, 2, 3, and the third ends a parallel group in whatever order
  // they finish.
  if (++_currentIndex >= GetMaxIndex()) {
    OnCompleted();
  } else if (playType == AsgPlayType::Serial) {
    CoroutineUtil::StartCoroutine(PlayNext(this, index + 1));
  }
}

AnimationScriptBase* AnimationScriptGroup::GetCurrentChildBySerial() const {
  return _currentIndex < GetMaxIndex() ? asList[_currentIndex].Get() : nullptr;
}

template <class Ability>
Ability* AnimationScriptGroup::ChildAs(int index) const {
  return index < GetMaxIndex() ? dynamic_cast<Ability*>(asList[index].Get()) : nullptr;
}

bool AnimationScriptGroup::CanWait() {
  return std::any_of(asList.begin(), asList.end(), [](const auto& child) {
    auto* waiting = dynamic_cast<IAnimationScriptWait*>(child.Get());
    return waiting && waiting->CanWait();
  });
}

void AnimationScriptGroup::Continue() {
  if (playType == AsgPlayType::Serial) return TryContinueChildByIndex(_currentIndex);
  for (int i = 0; i < GetMaxIndex(); ++i) TryContinueChildByIndex(i);
}

void AnimationScriptGroup::TryContinueChildByIndex(int index) {
  auto* waiting = ChildAs<IAnimationScriptWait>(index);
  if (waiting && waiting->CanWait()) waiting->Continue();
}

bool AnimationScriptGroup::CanSkip() {
  const auto canSkip = [](const Engine::Ref<AnimationScriptBase>& child) {
    auto* skipped = dynamic_cast<IAnimationScriptSkip*>(child.Get());
    return skipped && skipped->CanSkip();
  };
  if (playType == AsgPlayType::Serial) return canSkip(GetCurrentChildBySerial());
  // A single step that cannot be skipped, or an empty slot, forbids skipping for the whole
  // parallel group.
  return std::all_of(asList.begin(), asList.end(), canSkip);
}

void AnimationScriptGroup::Skip() {
  if (!CanSkip()) return;
  if (playType == AsgPlayType::Serial) return TrySkipChildByIndex(_currentIndex);
  for (int i = 0; i < GetMaxIndex(); ++i) TrySkipChildByIndex(i);
}

Engine::Routine AnimationScriptGroup::Skip(float nextSkipDelay) {
  const Engine::Ref<AnimationScriptGroup> self(this);
  if (!CanSkip()) co_return;
  const bool isSerial = playType == AsgPlayType::Serial;
  const int count = isSerial ? 1 : GetMaxIndex();
  for (int i = 0; i < count; ++i) {
    // The wait comes before the skip: three parallel steps with 0.1 are skipped after 0.1, 0.2 and
    // 0.3 seconds. In a series _currentIndex is read after the wait, so it names the step that is
    // current by then.
    co_await Engine::Seconds(nextSkipDelay);
    if (!self) co_return;
    TrySkipChildByIndex(isSerial ? _currentIndex : i);
  }
}

void AnimationScriptGroup::TrySkipChildByIndex(int index) {
  if (auto* skipped = ChildAs<IAnimationScriptSkip>(index)) skipped->Skip();
}

void AnimationScriptGroup::Kill() {
  // The loop runs over a copy, so that a change of asList while a child is killed cannot upset it.
  const auto children = asList;
  for (const auto& child : children) {
    if (child) child->Kill();
  }
  AnimationScriptBase::Kill();
}

void AnimationScriptGroup::Describe(Engine::TypeBuilder<AnimationScriptGroup>& type) {
  using T = AnimationScriptGroup;
  type.Base<AnimationScriptBase>();
  type.Members<&T::playType, &T::nextDelay, &T::asList>();
}

}  // namespace App
