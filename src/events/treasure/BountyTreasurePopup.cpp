/*
 * Builds the ladder of stages each time the popup appears. ShowStages turns the tasks of the rules
 * into cell metas, hands them to the scroll view in reverse, and then sets the progress bar and
 * the scroll position by the current stage. WillDisappear releases the timer and the list and
 * closes both bubbles.
 */
#include "events/treasure/BountyTreasurePopup.h"

#include <algorithm>

#include "events/rules/track/PveSystem.h"
#include "framework/popup/PopupManager.h"
#include "player/Request.h"

namespace Events {

void BountyTreasurePopup::OnCreated() {
  for (const auto& cell : _scrollView->SampleCells) _scrollView->ScrollView->ScrollsMask->SetMaskAll(*cell->Owner());
}

Engine::Vec2 BountyTreasurePopup::GetContentScale() const { return ScaleFor(_height); }

void BountyTreasurePopup::WillAppear() {
  _timerView->Init(_activityType, {});
  ShowStages();
}

void BountyTreasurePopup::ShowStages() {
  const auto& rules = Player::Request::GetSystem<PveSystem>(_activityType);
  const PveTask* current = rules.GetCurrentTask();
  const auto stages = rules.GetTasks();
  Framework::IAPScrollView::Metas cells;
  for (const PveTask* stage : stages) {
    auto cell = std::make_shared<BountyTreasureCellMeta>();
    // Taken before the push, so it counts 0, 1, 2 from the foot of the ladder and is not changed
    // by the reversal below.
    cell->ShowIndex = static_cast<int>(cells.size());
    cell->TaskId = stage->GetTaskId();
    cell->Reward = stage->GetFreeReward().GetTaskReward();
    cell->RewardState = stage->GetFreeReward().GetTaskRewardState();
    cell->IsCurrent = stage == current;
    cell->IsEnd = stage == stages.back();
    cells.push_back(std::move(cell));
  }
  // The list begins with the last stage, so that the first one ends up at the foot.
  std::ranges::reverse(cells);
  _scrollView->UpdateData(cells, false);
  // Without a current stage the bar and the scroll position stay as they are.
  if (!current) return;
  _progressView->UpdateProgress(StageProgress::Of(current), current->GetFreeReward().GetTaskReward());
  // Searched from the back to match the reversed cells: of five stages, the second is at place 3.
  // The current stage must be among the stages, or the place lies past the last cell.
  const auto place = std::ranges::find(stages.rbegin(), stages.rend(), current) - stages.rbegin();
  // UpdateData has to come before this, since the position is read from the cell itself.
  _scrollView->ScrollView->SetContentOffset({0, -_scrollView->Cells()[place]->Owner()->LocalPosition().Y}, false);
}

void BountyTreasurePopup::WillDisappear() {
  _timerView->Release();
  _scrollView->Release();
  _textBubblePopup->OnClickClose();
  _boxBubblePopup->OnClickClose();
}

void BountyTreasurePopup::CloseButtonPressed() { Framework::PopupManager::Instance().Pop(this); }

void BountyTreasurePopup::Describe(Engine::TypeBuilder<BountyTreasurePopup>& type) {
  using T = BountyTreasurePopup;
  type.Base<PopupBase>();
  type.Members<&T::_activityType, &T::_scrollView, &T::_timerView, &T::_progressView, &T::_textBubblePopup,
               &T::_boxBubblePopup, &T::_height, &T::CloseButtonPressed>();
}

}  // namespace Events
