/*
 * Shows a stage's count as a bar with its reward at the end, at once or as a count-up. Both ways
 * go through Show, which keeps _lastCount equal to the bar, and the next count-up starts from
 * there.
 */
#include "events/treasure/BountyTreasureProgressView.h"

#include "engine/base/Routine.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Node.h"

namespace Events {

using Engine::Tween;

void BountyTreasureProgressView::Show(int count, int required) {
  _lastCount = count;
  _progress->SetProgress(static_cast<float>(count), required);
}

void BountyTreasureProgressView::UpdateProgress(StageProgress shown, const Reward& reward) {
  Show(shown.Done, shown.Required);
  _rewardItemView->SetReward(reward);
  // A count-up that was stopped midway may have left the reward enlarged or shrunk to nothing.
  _rewardPlace->SetLocalScale(1);
}

Engine::Routine BountyTreasureProgressView::UpdateProgressWithAnimation(StageProgress target, Reward nextReward) {
  // Less than what is shown means another stage, so the bar starts from empty.
  if (target.Done < _lastCount) Show(0, target.Required);
  const int frames = static_cast<int>(target.Share() * ProgressFrame);
  // Tiles per frame, at least 1 so that the loop advances: from 0 to 100 of 100 there are 48
  // frames, the step is 3, and 34 frames do it. With no frames the step is 0, which avoids the
  // division and skips the loop.
  const int step = frames > 0 ? (target.Done - _lastCount) / frames + 1 : 0;
  while (_lastCount < target.Done && step > 0) {
    Show(std::min(target.Done, _lastCount + step), target.Required);
    co_await Engine::NextFrame();
  }
  Show(target.Done, target.Required);
  if (!target.IsFull()) co_return;

  constexpr float Seconds = 0.25f;
  Tween::Scale(*_rewardPlace, 1.5f, Seconds).Ease(Engine::Ease::OutBack);
  co_await Engine::Seconds(2 * Seconds);
  Tween::Scale(*_rewardPlace, 0, Seconds).Ease(Engine::Ease::InBack);
  co_await Engine::Seconds(Seconds);
  // Swapped while the old reward is scaled to 0, so the change is not seen.
  _rewardItemView->SetReward(nextReward);
  // Also puts _lastCount back to 0, from where the next stage counts.
  Show(0, target.Required);
  Tween::Scale(*_rewardPlace, 1, Seconds).Ease(Engine::Ease::OutBack);
  co_await Engine::Seconds(Seconds);
}

void BountyTreasureProgressView::Describe(Engine::TypeBuilder<BountyTreasureProgressView>& type) {
  using T = BountyTreasureProgressView;
  type.Members<&T::_progress, &T::_rewardItemView, &T::_rewardPlace, &T::_collectEffect>();
}

}  // namespace Events
