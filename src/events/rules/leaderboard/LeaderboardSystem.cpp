/*
 * Runs a ranking event from the won level to the claimed reward. A win adds items to the user info
 * kept by the subclass; UpdateRank then moves the bots on, copies their counts into _allPlayers
 * and sorts it, and UpdateTasks completes the join or rank task according to the event's state.
 * ClaimReward works on the tasks that are available. Init has to run first, since it fills the
 * optionals that the other methods dereference.
 */
#include "events/rules/leaderboard/LeaderboardSystem.h"

#include <algorithm>

#include "events/rules/engine/ActivityRows.h"
#include "player/Request.h"
#include "player/config/ConfigServerActivityPvpRewardRawMeta.h"
#include "player/events/records/LeaderboardRecord.h"

namespace Events {

using Foundation::DateTime;
using Player::ActivityState;
using Player::LeaderboardRecord;
using Player::TaskRewardState;
using Player::TaskState;

void LeaderboardSystem::Init() {
  _reporter.emplace(*this);
  ReadRewards();
  Restart();
}

void LeaderboardSystem::ReadRewards() {
  using Row = Player::ConfigServerActivityPvpRewardRawMeta;
  const Player::ActivityType type = GetInfo().GetType();
  const auto rows = RowsOf<Row>(type);
  const auto prizeOf = [](const Row& row) {
    return row.AssetList.empty() ? std::nullopt : std::optional(row.GetReward());
  };
  const auto join = std::ranges::find(rows, JoinTaskID, &Row::TaskIndex);
  // A join row in the table wins even when its asset list is empty, and joining then gives
  // nothing. The subclass's default is used only when the table has no such row.
  _joinReward.emplace(type, JoinTaskID, join == rows.end() ? GetDefaultJoinReward() : prizeOf(*join));
  for (const Row& row : rows) {
    // GetCurrentRankReward indexes this list by the rank from 0, so the order of the rows is the
    // order of the places.
    if (row.TaskIndex == RankTaskID) _rankRewards.emplace_back(type, RankTaskID, prizeOf(row));
  }
  _noReward.emplace(type, RankTaskID, std::nullopt);
}

const DefaultTaskReward& LeaderboardSystem::GetCurrentRankReward() const {
  // With three rank rewards the ranks 0 to 2 have one; rank 3, and -1 before the first ranking,
  // fall back to _noReward.
  const bool hasReward = _currentRank >= 0 && _currentRank < static_cast<int>(_rankRewards.size());
  return hasReward ? _rankRewards[_currentRank] : *_noReward;
}

int LeaderboardSystem::GetLevelAtEndActivity() const { return Read<LeaderboardRecord>().LevelAtEndActivity; }

int LeaderboardSystem::GetUnclaimedRewardCount() {
  return GetCurrentRankReward().GetTaskRewardState() == TaskRewardState::Available ? 1 : 0;
}

bool LeaderboardSystem::CanResume() const {
  return GetCurrentRankReward().GetTaskRewardState() != TaskRewardState::Claimed;
}

bool LeaderboardSystem::ClaimReward(int taskId, int /*index*/) {
  // Any id other than JoinTaskID picks the rank reward here; isKnown then turns away the ids that
  // are neither.
  const DefaultTaskReward& reward = taskId == JoinTaskID ? *_joinReward : GetCurrentRankReward();
  const bool isKnown = taskId == JoinTaskID || taskId == RankTaskID;
  const bool isOpen = isKnown && reward.GetTaskRewardState() == TaskRewardState::Available;
  if (isOpen) {
    Edit<LeaderboardRecord>().RecordRewardClaimed(taskId, 0);
    // A place without a prize can be claimed too: the claim is recorded and the finish reported,
    // but no reward is.
    if (reward.GetTaskReward()) _reporter->ReportActivityGetReward(taskId, 0);
    if (taskId == RankTaskID) _reporter->ReportActivityFinish(taskId);
  }
  OnSystemUpdated();
  return isOpen;
}

void LeaderboardSystem::ClearAllInfo() {
  Edit<LeaderboardRecord>().Clear();
  Restart();
}

void LeaderboardSystem::Restart() {
  UpdateLevelCost();
  _bots.emplace(GetInfo().GetType(), GetInfo().GetRepeatJoinCount());
  // The row without a bot id stands for the player. UpdateRank looks for it by that, because
  // sorting moves it away from the front.
  _allPlayers = {{}};
  for (const auto* bot : _bots->GetBotInfos()) _allPlayers.push_back({bot->BotUserId, bot->Name, bot->GetCupNumber()});
  _allPlayers.front().Name = "Me";
  UpdateRank();
}

void LeaderboardSystem::OnInfoUpdated() {
  if (State() == ActivityState::NotEnable) ClearAllInfo();
  UpdateRank();
  // A rank task completed at an earlier end is opened again once the event is active. Otherwise
  // Complete would answer false at the next end and the reports would be left out.
  const bool isResumed =
      State() == ActivityState::Active && Read<LeaderboardRecord>().LoadTaskState(RankTaskID) == TaskState::Completed;
  if (isResumed) Edit<LeaderboardRecord>().RecordTaskState(RankTaskID, TaskState::Ongoing);
  if (State() != ActivityState::Expired) return;
  // UpdateRank has already run above with the end time, so the place is settled before the rank
  // task completes.
  UpdateTasks();
  Edit<LeaderboardRecord>().LevelAtEndActivity = Player::Ferrule::RootAttr().level.current_level;
}

void LeaderboardSystem::UpdateByLevelPass(const Player::LevelPassUpdateModel& model) {
  if (State() != ActivityState::Active) return;
  // The items go in before UpdateAll so that the ranking it makes counts this win.
  AddItemNumber(CountItems(model));
  UpdateAll();
}

void LeaderboardSystem::UpdateByOpenActivityPopup(Player::ActivityType) { UpdateAll(); }

void LeaderboardSystem::UpdateByBackToHome() {
  if (HasJoined()) UpdateLevelCost();
  UpdateAll();
}

void LeaderboardSystem::AddItemNumber(int number) {
  auto user = LoadUserInfo();
  user.UserItem += number;
  RecordUserInfo(user);
}

void LeaderboardSystem::UpdateLevelCost() {
  auto user = LoadUserInfo();
  const int total = Player::Request::GetAllLevelCost().first;
  // A negative start means that none is fixed yet. If the total is 500 at that moment, the start
  // becomes 500 and the cost 0; when the total is 530 later, the cost is 30.
  if (user.UserCostBeforeSystem < 0) user.UserCostBeforeSystem = total;
  user.UserCost = total - user.UserCostBeforeSystem;
  RecordUserInfo(user);
}

void LeaderboardSystem::UpdateAll() {
  if (!HasJoined()) return;
  UpdateRank();
  UpdateTasks();
  OnSystemUpdated();
}

// The competitors go on until the event's end. Among equal counts the player has the first place.
void LeaderboardSystem::UpdateRank() {
  if (!HasJoined()) return;
  const DateTime end = GetInfo().GetActivityEndTime();
  const auto user = LoadUserInfo();
  // Outside the active state the bots are taken to the end time and not to the present, so a late
  // look shows the final standing. The minimum does the same when the clock is past the end but
  // the state is still active.
  _bots->UpdateBotInfos(State() == ActivityState::Active ? std::min(DateTime::Now(), end) : end,
                        {user.UserItem, user.UserCost});

  const auto& bots = Read<LeaderboardRecord>().BotInfos;
  for (LeaderboardPlayer& player : _allPlayers) {
    if (player.IsCurrentUser()) {
      player.CupCount = user.UserItem;
      continue;
    }
    // The result of At is dereferenced, so each bot row needs its entry in the record. Clearing
    // the record therefore calls for Restart, as in ClearAllInfo.
    const auto& bot = *bots.At(*player.BotUserId);
    player.Name = bot.Name;
    player.CupCount = bot.GetCupNumber();
  }
  std::ranges::stable_sort(_allPlayers, std::greater(), &LeaderboardPlayer::CupCount);
  const auto own = std::ranges::find_if(_allPlayers, &LeaderboardPlayer::IsCurrentUser);
  // The player's own row holds this count, so the search finds a row. With counts 9, 7, 7 and the
  // player's 7 last, first is index 1 and own is index 3; the two change places and the rank
  // becomes 1.
  const auto first = std::ranges::find(_allPlayers, user.UserItem, &LeaderboardPlayer::CupCount);
  std::iter_swap(own, first);
  _currentRank = static_cast<int>(first - _allPlayers.begin());
}

void LeaderboardSystem::UpdateTasks() {
  // Complete writes to the record, so it stands after the state check: a task is not marked in the
  // wrong state, and the reports go out only when it has just been completed.
  if (State() == ActivityState::Active && Complete(JoinTaskID)) {
    _reporter->ReportActivityBegin(JoinTaskID);
    _reporter->ReportActivityCompleteTask(JoinTaskID);
  }
  if (State() == ActivityState::Expired && Complete(RankTaskID)) {
    _reporter->ReportActivityCompleteTask(RankTaskID);
    _reporter->ReportActivityEnd(RankTaskID);
  }
}

bool LeaderboardSystem::Complete(int taskId) {
  if (Read<LeaderboardRecord>().LoadTaskState(taskId) == TaskState::Completed) return false;
  Edit<LeaderboardRecord>().RecordTaskState(taskId, TaskState::Completed);
  return true;
}

}  // namespace Events
