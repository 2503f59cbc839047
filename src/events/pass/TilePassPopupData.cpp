/*
 * Builds pictures of the pass and works out the way from one to another. GetData reads the live
 * pass, RefreshHistory or RefreshToFirstStage winds such a picture back, and GetFills compares the
 * older picture with the present one. Winding only goes backwards, so it has to start from a
 * picture at least as far along as the wanted one.
 */
#include "events/pass/TilePassPopupData.h"

#include <algorithm>
#include <array>

#include "events/rules/track/TilePassSystem.h"
#include "events/track/StageProgress.h"
#include "player/Request.h"

namespace Events {

using Player::ActivityType;
using Player::Request;
using Player::TaskRewardState;
using State = TilePassTaskRewardState;

namespace {

State StateOf(TaskRewardState state) {
  switch (state) {
    case TaskRewardState::Unavailable: return State::Unmet;
    case TaskRewardState::Available: return State::CanClaim;
    case TaskRewardState::Claimed: return State::Claimed;
  }
  return State::None;
}

// The lock outranks the state of the reward: before the purchase a paid reward reads Lock even
// when its stage is full.
TilePassTaskRewardData DataOf(const PveTask& task, const PveTaskReward& reward, bool isLocked) {
  return {task.GetTaskId(), reward.GetRewardType(), reward.GetTaskReward(),
          isLocked ? State::Lock : StateOf(reward.GetTaskRewardState())};
}

}  // namespace

TilePassPopupData TilePassPopupData::GetData() {
  auto& pass = Request::GetSystem<TilePassSystem>(ActivityType::TilePass);
  const auto* info = Request::GetInfo<Player::IInfo>(ActivityType::TilePass);
  TilePassPopupData picture;
  picture.IsPurchased = pass.TilePassPurchased();
  picture.UnClaimedCount = pass.GetUnclaimedRewardCount();
  picture.TimeLoopInfo = (info ? info->GetLoopInfo() : std::nullopt).value_or(Player::LoopInfo{});
  for (const PveTask* task : pass.GetTasks()) {
    TilePassCellMeta& stage = picture.Stages.emplace_back();
    // Counts from 0 in the order of the tasks, so ShowIndex is also the position in Stages.
    stage.ShowIndex = static_cast<int>(picture.Stages.size()) - 1;
    stage.FreeTaskDate = DataOf(*task, task->GetFreeReward(), false);
    stage.IapTaskDate = DataOf(*task, task->GetIAPReward(), !picture.IsPurchased);
    const StageProgress progress = StageProgress::Of(task);
    stage.NowProcess = progress.Done;
    stage.MaxProcess = progress.Required;
  }
  // The call of back() below needs at least one stage.
  if (picture.Stages.empty()) return picture;
  // With 3 of 3, 2 of 5 and 0 of 4 keys the second stage is current; when all are full, the last
  // one is.
  const auto open = std::ranges::find_if(
      picture.Stages, [](const TilePassCellMeta& stage) { return stage.NowProcess < stage.MaxProcess; });
  picture.SetCurrent((open != picture.Stages.end() ? *open : picture.Stages.back()).ShowIndex);
  return picture;
}

const TilePassCellMeta* TilePassPopupData::FirstToClaim() const {
  const auto found = std::ranges::find_if(Stages, [](const TilePassCellMeta& stage) {
    return std::ranges::any_of(std::array{&stage.FreeTaskDate, &stage.IapTaskDate}, [](const auto* reward) {
      return reward->Reward2Data && reward->RewardState == State::CanClaim;
    });
  });
  return found == Stages.end() ? nullptr : &*found;
}

void TilePassPopupData::SetCurrent(int index) {
  FirstUndoIndex = index;
  for (TilePassCellMeta& stage : Stages) stage.IsCurrent = stage.ShowIndex == index;
}

// Stages that stay full keep the present state of their free reward, even if it was claimed later.
// Going from stage 4 back to stage 2 with 1 key of 3 sets stages 3 and 4 to 0 keys and stage 2 to
// 1.
void TilePassPopupData::RefreshHistory(int taskId, int keys, bool isPurchased) {
  const auto current =
      std::ranges::find(Stages, taskId, [](const TilePassCellMeta& stage) { return stage.FreeTaskDate.TaskId; });
  if (current == Stages.end() || current->ShowIndex > FirstUndoIndex) return;
  IsPurchased = isPurchased;
  // Has to come before the loop, which compares each stage with the new FirstUndoIndex.
  SetCurrent(current->ShowIndex);
  current->NowProcess = std::clamp(keys, 0, current->MaxProcess);
  for (TilePassCellMeta& stage : Stages) {
    if (stage.ShowIndex > FirstUndoIndex) stage.NowProcess = 0;
    const bool isUnmet = stage.NowProcess < stage.MaxProcess;
    if (isUnmet) stage.FreeTaskDate.RewardState = State::Unmet;
    if (!isPurchased) {
      stage.IapTaskDate.RewardState = State::Lock;
    } else if (isUnmet) {
      stage.IapTaskDate.RewardState = State::Unmet;
    }
  }
}

// The one before it is the welcome, which asks for nothing.
void TilePassPopupData::RefreshToFirstStage() {
  // A ladder of a single stage falls back to index 0.
  if (!Stages.empty()) RefreshHistory(Stages[std::min<size_t>(1, Stages.size() - 1)].FreeTaskDate.TaskId, 0, false);
}

// From stage 1 with 2 of 3 keys to stage 3 with 1 of 5, where stage 2 needs 4, the fills run 2 to
// 3, 0 to 4 and 0 to 1, with NextIndex 2, 3 and 3. Stages without a gain are left out, and ladders
// of different length give no fills.
std::vector<TilePassFill> TilePassPopupData::GetFills(const TilePassPopupData& later) const {
  std::vector<TilePassFill> fills;
  if (Stages.empty() || Stages.size() != later.Stages.size()) return fills;
  for (int i = FirstUndoIndex; i <= later.FirstUndoIndex; ++i) {
    const TilePassCellMeta& stage = later.Stages[i];
    const int from = i == FirstUndoIndex ? Stages[i].NowProcess : 0;
    if (from >= stage.NowProcess) continue;
    fills.push_back({from, stage.NowProcess, stage.MaxProcess, std::min(i + 1, later.FirstUndoIndex)});
  }
  return fills;
}

}  // namespace Events
