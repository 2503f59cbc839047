/*
 * Answers, from the live state of the running level, which event resources or rewards are at
 * stake. Each getter passes the configuration gate for its kind first, then looks up what it needs
 * from the event or the host, and gives an empty optional as soon as one condition fails. Resource
 * answers rest on what was collected so far, award answers on whether the level's gain would
 * complete the current task. The naming and logging functions stand apart and only serve to show
 * and report the results.
 */
#include "game/core/report/RemainInfoManager.h"

#include "game/core/GameManager.h"
#include "game/core/host/Host.h"
#include "game/core/rule/LevelProgress.h"
#include "game/core/service/IBagViewService.h"
#include "game/core/service/IStatisticViewService.h"
#include "player/Request.h"
#include "player/config/ClientConfig.h"
#include "player/events/ILevelGainSystems.h"
#include "player/events/IPveSystem.h"
#include "player/events/ISystemResourceRemain.h"
#include "remote/config/LanguageManager.h"

namespace GameCore {

using Player::ActivityType;
using Player::ClientConfig;
using Player::Request;

namespace {

// Reads the running level without a check of its own. Callers ask ClientConfigSwitch first, which
// is false unless GameManager::HasPart().
int GetLevelType() { return static_cast<int>(GameManager::Instance().GetLevelInfo().LevelType); }

// Sums the cleared tiles of the ids that the event collects, then applies the event's multiplier
// for this level type. With 6 and 3 cleared tiles of two such ids and a multiplier of 2, the count
// is 18.
std::optional<RemainInfoData> CollectedInfo(ActivityType activity, RemainSource source) {
  if (!RemainInfoManager::ClientConfigSwitch(RemainType::Resources)) return {};
  auto* system = Request::TryGetSystem<Player::ISystemResourceRemain>(activity);
  if (!system || !system->CanCollect() || !system->HasOpenTasks()) return {};
  int count = 0;
  for (const auto& [tileId, cleared] : GameManager::GetViewService<IBagViewService>().GetEliminatedTilesCount()) {
    if (system->IsCollectTileId(tileId)) count += cleared;
  }
  count *= system->GetTileMultiplier(GetLevelType());
  // Nothing collected, or a multiplier of 0, means that there is no stake to show, not a stake of
  // 0.
  if (count <= 0) return {};
  return RemainInfoData{RemainType::Resources, source, count, {}};
}

// The reward of the event's current task, when gain would complete it.
std::optional<RemainInfoData> AwardInfo(const Player::IPveTask* task, RemainSource source, int gain) {
  if (!task) return {};
  const auto [progress, target] = task->GetTaskProgress();
  // The gain must carry the task over its target. With a target of 10, progress 8 and gain 2
  // qualify, gain 1 does not, and progress 10 is already complete.
  if (progress >= target || progress + gain < target) return {};
  return RemainInfoData{RemainType::Awards, source, target, task->GetFreeReward().GetTaskReward()};
}

// The last place when no task has the id.
int PlaceOf(int taskId, const std::vector<const Player::IPveTask*>& tasks) {
  // The bound is tested before the element is read, so an empty list gives 0 and an unknown id
  // among 3 tasks gives 2.
  int place = 0;
  while (place + 1 < static_cast<int>(tasks.size()) && tasks[place]->GetTaskId() != taskId) ++place;
  return place;
}

}  // namespace

bool RemainInfoManager::ClientConfigSwitch(RemainType type) {
  // Each type has a switch of its own, which counts as off when the configuration has no value for
  // it.
  if (type == RemainType::Resources && !ClientConfig::GameBoolValue("retain_popup_resource_switch", false)) {
    return false;
  }
  if (type == RemainType::Awards && !ClientConfig::GameBoolValue("retain_popup_reward_switch", false)) return false;
  // HasPart() comes first because the progress is computed from the services of the running part.
  // A threshold of 60 admits a progress of 60 but not 59.
  return GameManager::HasPart() && GetLevelProgress(GameManager::Instance().GetDataServices()) >=
                                       ClientConfig::GameIntValue("retain_popup_level_progress", 0);
}

std::optional<RemainInfoData> RemainInfoManager::GetWinningStreakResourceInfo() {
  // The count stays 0 for this source, while CollectedInfo gives counts above 0.
  if (!ClientConfigSwitch(RemainType::Resources) || HostHome::Current().GetWinningStreak().first <= 0) return {};
  return RemainInfoData{RemainType::Resources, RemainSource::WinningStreak, 0, {}};
}

std::optional<RemainInfoData> RemainInfoManager::GetFlowerFestivalResourceInfo() {
  return CollectedInfo(ActivityType::FlowerFestival, RemainSource::FlowerFestival);
}

std::optional<RemainInfoData> RemainInfoManager::GetBountyTreasureResourceInfo() {
  return CollectedInfo(ActivityType::BountyTreasure, RemainSource::BountyTreasure);
}

std::optional<RemainTilePassInfoData> RemainInfoManager::GetTilePassAwardInfo() {
  if (!ClientConfigSwitch(RemainType::Awards)) return {};
  // One activity is asked for two interfaces: one knows the tasks, the other the keys that this
  // level type brings. Both are needed for an answer.
  const auto* track = Request::TryGetSystem<Player::IPveSystem>(ActivityType::TilePass);
  const auto* pass = Request::TryGetSystem<Player::ITilePassSystem>(ActivityType::TilePass);
  if (!track || !pass) return {};
  const Player::IPveTask* task = track->GetCurrentTask();
  const auto info = AwardInfo(task, RemainSource::TilePass, pass->GetPassLevelKeyCount(GetLevelType()));
  // AwardInfo gives nothing for a null task, so only past this test may the task be dereferenced.
  if (!info) return {};
  return RemainTilePassInfoData{*info, PlaceOf(task->GetTaskId(), track->GetAllTasks())};
}

std::optional<RemainInfoData> RemainInfoManager::GetBountyTreasureAwardInfo() {
  if (!ClientConfigSwitch(RemainType::Awards)) return {};
  const auto* track = Request::TryGetSystem<Player::IPveSystem>(ActivityType::BountyTreasure);
  const auto* treasure = Request::TryGetSystem<Player::IBountyTreasureSystem>(ActivityType::BountyTreasure);
  if (!track || !treasure) return {};
  // The tile count is not the gain itself; the event turns it into one, together with the level
  // type.
  const int tiles = GameManager::GetViewService<IStatisticViewService>().GetLevelTileCount();
  return AwardInfo(track->GetCurrentTask(), RemainSource::BountyTreasure,
                   treasure->GetRealAddCount(tiles, GetLevelType()));
}

std::string RemainInfoManager::GetInfoName(RemainSource source) {
  const auto text = [](int id, const char* otherwise) {
    return Remote::LanguageManager::Instance().GetTextWithId(id, otherwise);
  };
  switch (source) {
    case RemainSource::WinningStreak: return text(100137, "Winning Streak");
    case RemainSource::FlowerFestival: return text(100136, "Flowers");
    case RemainSource::TilePass: return text(100140, "Keys");
    case RemainSource::BountyTreasure: return text(100138, "Tiles");
    case RemainSource::GoldenCup: return text(100139, "Cups");
  }
  // A source without a case above has an empty name.
  return {};
}

// The type is logged as its number, so renumbering RemainType would change the meaning of the
// logs.
void RemainInfoManager::ReportES(RemainType type, const std::string& source) {
  HostReports::Current().Log("retail_popup_show", {{"type", static_cast<int>(type)}, {"source", source}});
}

}  // namespace GameCore
