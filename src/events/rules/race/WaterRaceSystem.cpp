/*
 * Runs a race for a target score between the player and simulated competitors. Won levels, an
 * opened popup, the return home and changes of state alter the WaterRaceRecord.
 * UpdateCupBotAndRank then moves the bots, copies all scores into _racers, ranks them and decides
 * whether the race is over. _racers is a view of the record and the bots, and its index is the
 * racer's id, 0 being the player. Init has to come first, since it creates the reporter, bots and
 * racers that the other methods use unchecked.
 */
#include "events/rules/race/WaterRaceSystem.h"

#include <algorithm>
#include <numeric>
#include <tuple>

#include "engine/base/RandomSource.h"
#include "events/rules/engine/ActivityRows.h"
#include "events/rules/engine/LevelTypeTable.h"
#include "foundation/log/LogManager.h"
#include "player/Request.h"

namespace Events {

using Foundation::DateTime;
using Player::ActivityState;
using Player::WaterRaceRecord;

namespace {

constexpr WindowPolicy RacePolicy{.End = WindowEnd::WaitsForPlayer,
                                  .JoinsByWonLevel = false,
                                  .IsRepeatable = true,
                                  .IsResumable = true,
                                  .TickNeedsLoopId = false};

// Orders by higher score, then earlier finish, then the player before competitors. With equal
// scores and times the player therefore wins the tie. Name and id come last, so that two different
// racers cannot compare as equal.
bool IsBefore(const WaterRaceClientData& a, const WaterRaceClientData& b) {
  const auto key = [](const WaterRaceClientData& racer) {
    return std::tuple(-racer.GetSortNowScore(), racer.FinishTime, !racer.IsCurrentPlayer(), racer.Name, racer.Id);
  };
  return key(a) < key(b);
}

// The player's lane stays the first; each competitor leaves its place.
std::vector<int> DrawLanes() {
  std::vector<int> lanes(WaterRaceSystem::PlayerCount);
  std::iota(lanes.begin(), lanes.end(), 0);
  for (int i = WaterRaceSystem::PlayerCount - 1; i > 1; --i) {
    std::swap(lanes[i], lanes[Engine::RandomSource::Current().Between(1, i)]);
  }
  return lanes;
}

}  // namespace

// The base receives a reference to _info before that member is constructed, so it can only keep it
// at this point. A configured target of 0 or less becomes 1.
WaterRaceSystem::WaterRaceSystem(ActivityMeta meta)
    : WindowedSystem(_info),
      _info(std::move(meta), *this, RacePolicy),
      _target(std::max(1, Player::ServerConfig::GameIntValue("water_race_target_level", 15))) {}

void WaterRaceSystem::Init() {
  _rewards = RowsOf<Player::ConfigServerActivityPvpRewardRawMeta>(_info.GetType());
  _reporter.emplace(*this);
  Restart();
  UpdateCupBotAndRank();
}

// Bots and racers have to be rebuilt together: UpdateScores pairs bot i with racer i + 1. The id
// is the size before the insertion, which gives the bots 1 to 4.
void WaterRaceSystem::Restart() {
  UpdateLevelCost();
  _bots.emplace(_info.GetType(), _info.GetRepeatJoinCount(), PlayerCount - 1);
  _racers = {{.Id = 0, .Name = "Me", .MaxScore = _target}};
  for (const auto* bot : _bots->GetBotInfos()) {
    _racers.push_back({.Id = static_cast<int>(_racers.size()), .Name = bot->Name, .MaxScore = _target});
  }
  UpdateScores();
}

void WaterRaceSystem::ClearAllInfo() {
  // Cleared before Restart, which reads the record again for the level cost and the player's
  // score.
  Edit<WaterRaceRecord>().Clear();
  Restart();
}

void WaterRaceSystem::OnInfoUpdated() {
  const ActivityState state = State();
  if (state == ActivityState::NotEnable) ClearAllInfo();
  if (state != ActivityState::NotEnable && state != ActivityState::Active) Edit<WaterRaceRecord>().HaveShown = false;
  if (HasJoined()) UpdateCupBotAndRank();
  if (state == ActivityState::Expired) _reporter->ReportActivityEnd(FinishTaskID);
}

bool WaterRaceSystem::CanResume() const {
  // Once the player has arrived the first test fails, so the count only matters while all
  // finishers are competitors.
  return !GetCurrentPlayer().HasFinished() &&
         std::ranges::count_if(_racers, &WaterRaceClientData::HasFinished) < FinishPlayerCount;
}

void WaterRaceSystem::UpdateByLevelPass(const Player::LevelPassUpdateModel& model) {
  if (State() != ActivityState::Active) return;
  // The type of level decides the gain: a table value of 2 moves the player two steps for one won
  // level.
  AddItemNumber(LevelTypeTable::GetValue("water_race_level_get_multiple", model.LevelType));
  UpdateCupBotAndRank();
}

void WaterRaceSystem::AddItemNumber(int number) { Edit<WaterRaceRecord>().UserInfo.UserItem += number; }

void WaterRaceSystem::UpdateByOpenActivityPopup(Player::ActivityType) {
  Edit<WaterRaceRecord>().HaveShown = true;
  if (!HasJoined()) return;
  UpdateCupBotAndRank();
  if (State() == ActivityState::Active || GetFinishReward().empty()) _reporter->Report("water_race_rank_popup_show", 0);
}

void WaterRaceSystem::UpdateByBackToHome() {
  if (!HasJoined()) return;
  // Has to precede the update, which hands the fresh UserCost to the bots.
  UpdateLevelCost();
  UpdateCupBotAndRank();
}

bool WaterRaceSystem::ClaimReward(int taskId, int /*index*/) {
  if (taskId == JoinTaskID) Join();
  // Joining answers false, because only a finish can have won something.
  return taskId == FinishTaskID && Finish();
}

void WaterRaceSystem::Join() {
  if (!_info.TryJoin()) return;
  _reporter->ReportActivityBegin(JoinTaskID);
  _reporter->ReportActivityCompleteTask(JoinTaskID);
}

bool WaterRaceSystem::Finish() {
  // Relies on the order of the ActivityState values: every state before Expired is refused.
  if (State() < ActivityState::Expired) return false;
  // Read before TryFinish, as the answer depends on the score and rank of the race that is being
  // closed.
  const bool hasReward = !GetFinishReward().empty();
  if (hasReward) _reporter->ReportActivityGetReward(0, 0);
  _reporter->ReportActivityFinish(FinishTaskID);  // while there still is a race to tell of
  _info.TryFinish();
  return hasReward;
}

void WaterRaceSystem::UpdateLevelCost() {
  auto& user = Edit<WaterRaceRecord>().UserInfo;
  const int total = Player::Request::GetAllLevelCost().first;
  // A negative value means that no baseline is set yet. If the total is 120 now, the cost is 0; at
  // a later total of 135 it is 15.
  if (user.UserCostBeforeSystem < 0) user.UserCostBeforeSystem = total;
  user.UserCost = total - user.UserCostBeforeSystem;
}

// The order matters. CheckComplete compares the FinishTime that UpdateRank has just set, so a time
// recorded there first counts in the ranking of the next update.
void WaterRaceSystem::UpdateCupBotAndRank() {
  UpdateCupBot();
  UpdateScores();
  if (HasJoined()) UpdateRank();
  CheckComplete();
  OnSystemUpdated();
}

void WaterRaceSystem::UpdateCupBot() {
  if (State() != ActivityState::Active) return;
  const auto& user = Read<WaterRaceRecord>().UserInfo;
  // The time is capped at the end of the activity, so a late update does not move the bots beyond
  // it.
  _bots->UpdateBotInfos(std::min(DateTime::Now(), _info.GetActivityEndTime()), {user.UserItem, user.UserCost});
}

void WaterRaceSystem::UpdateScores() {
  _racers.front().NowScore = static_cast<float>(Read<WaterRaceRecord>().UserInfo.UserItem);
  const auto bots = _bots->GetBotInfos();
  for (size_t i = 0; i < bots.size(); ++i) {
    _racers[i + 1].Name = bots[i]->Name;
    _racers[i + 1].NowScore = static_cast<float>(bots[i]->GetCupNumber());
  }
}

void WaterRaceSystem::UpdateRank() {
  const auto& finishTimes = Read<WaterRaceRecord>().FinishTimeList;
  std::vector<WaterRaceClientData*> ranking;
  for (WaterRaceClientData& racer : _racers) {
    const bool isTimed = racer.Id < static_cast<int>(finishTimes.size());
    // Without a recorded time a racer counts as arriving at the very end, and so stands behind
    // equal scores with an earlier time.
    racer.FinishTime = isTimed ? finishTimes[racer.Id] : _info.GetActivityEndTime();
    ranking.push_back(&racer);
  }
  // Pointers are sorted, not the racers, because _racers must stay in the order of ids. Equal
  // scores with times 10:00 and 10:05 get ranks 1 and 2.
  std::ranges::sort(ranking, [](const auto* a, const auto* b) { return IsBefore(*a, *b); });
  for (size_t i = 0; i < ranking.size(); ++i) {
    ranking[i]->Rank = static_cast<int>(i) + 1;
    ranking[i]->RewardStr = GetRankReward(ranking[i]->Rank);
  }
}

// The player's own arrival gets no time: so whoever arrives in the same update stands behind.
void WaterRaceSystem::CheckComplete() {
  if (State() != ActivityState::Active) return;
  int finished = 0;
  if (!GetCurrentPlayer().HasFinished()) {
    for (const WaterRaceClientData& racer : _racers) {
      if (!racer.HasFinished()) continue;
      ++finished;
      // A recorded time is no longer in the future, so each arrival is recorded once and later
      // updates leave it alone.
      if (racer.FinishTime > DateTime::Now()) RecordFinishTime(racer.Id);
    }
    if (finished < FinishPlayerCount) return;
  }
  if (_info.TryComplete()) _reporter->ReportActivityCompleteTask(FinishTaskID);
}

void WaterRaceSystem::RecordFinishTime(int racerId) {
  auto& times = Edit<WaterRaceRecord>().FinishTimeList;
  // Only new places are filled with the end time; times recorded earlier stay.
  times.resize(_racers.size(), _info.GetActivityEndTime());
  times[racerId] = DateTime::Now();
}

std::string WaterRaceSystem::GetRankReward(int rank) const {
  const auto isOfRank = [&](const auto& row) { return row.TaskIndex == FinishTaskID && row.Rank == rank; };
  const auto row = std::ranges::find_if(_rewards, isOfRank);
  return row == _rewards.end() ? "" : row->AssetList;
}

std::string WaterRaceSystem::GetFinishReward() const {
  const WaterRaceClientData& player = GetCurrentPlayer();
  return player.HasFinished() && player.Rank > 0 ? GetRankReward(player.Rank) : "";
}

bool WaterRaceSystem::NeedShowFlow() const { return !Read<WaterRaceRecord>().HaveShown; }

std::vector<WaterRaceClientData> WaterRaceSystem::GetAllPlayers() {
  if (_racers.size() < PlayerCount) {
    Foundation::LogManager::LogFatal("WaterRace Player Count error " + std::to_string(_racers.size()) + " 5", nullptr,
                                     Foundation::LogModules::Activity, Foundation::FatalLevel::P1);
    return {};
  }
  auto& record = Edit<WaterRaceRecord>();
  record.LastScores.resize(PlayerCount);
  // The drawn lanes are kept in the record, so later calls show every racer in the same lane.
  if (record.RandomIndex.size() != PlayerCount) record.RandomIndex = DrawLanes();

  std::vector<WaterRaceClientData> lanes;
  for (const int id : record.RandomIndex) {
    WaterRaceClientData& racer = _racers.at(id);
    // Reading the last score also replaces it. With 3 stored and 5 reached, this call gives
    // LastScore 3 and the next one 5, so a call made just to look uses up the difference.
    racer.LastScore = std::exchange(record.LastScores[id], racer.NowScore);
    lanes.push_back(racer);
  }
  return lanes;
}

}  // namespace Events
