/*
 * Tracks the bar and the chest of the area that the current level lies in. Start sets up the first
 * area, and OnLevelUp adds a step and marks the reward when the player leaves an area. Continue,
 * called after the reward was taken, clears the mark and sets the next target. State is kept in
 * the tree, while the bounds come from the area table.
 */
#include "player/actions/AreaProgress.h"

#include <algorithm>
#include <stdexcept>

#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/config/ServerConfig.h"

namespace Player {

namespace {

AreaAttr& Area() { return Ferrule::RootAttr().area; }
int CurrentLevel() { return Ferrule::RootAttr().level.current_level; }
int LastLevel() {
  // Takes the last row's end, so the rows must be in order of level.
  const auto& areas = ServerConfig::GetRawMetas<ConfigServerAreaRawMeta>();
  if (areas.empty()) throw std::out_of_range("there are no areas");
  return areas.back()->EndLevel;
}
// Both ends count: levels 11 to 20 are 10 levels.
int LevelsOf(const ConfigServerAreaRawMeta& area) { return area.EndLevel - area.StartLevel + 1; }

const ConfigServerAreaRawMeta& Get(int level) {
  if (const auto* area = AreaProgress::Find(level)) return *area;
  throw std::out_of_range("level " + std::to_string(level) + " lies in no area");
}

}  // namespace

const ConfigServerAreaRawMeta* AreaProgress::Find(int level) {
  for (const auto* area : ServerConfig::GetRawMetas<ConfigServerAreaRawMeta>()) {
    if (area->StartLevel <= level && level <= area->EndLevel) return area;
  }
  return nullptr;
}

bool AreaProgress::IsPastLastArea() { return CurrentLevel() > LastLevel(); }

bool AreaProgress::HasChest() {
  // A reward already won still counts past the last area, where Find gives null.
  const bool isWon = Area().reward_claimed_state == AreaRewardClaimState::HasReward;
  return Request::GetLevelAreaRewardSwitch() && (isWon || Find(CurrentLevel()));
}

void AreaProgress::Start() {
  const auto& first = Get(1);
  Area().progress_target = LevelsOf(first);
  Area().progress_current = 0;
  Area().reward_claimed_state = AreaRewardClaimState::Nothing;
  Area().current_area = first.AreaId;
}

void AreaProgress::OnLevelUp() {
  Area().progress_current += 1;
  // Finishing the last area leads to no new one, so its reward is caught here: if it ends at 50,
  // that is on reaching 51.
  const bool isJustPastLastArea = !Find(CurrentLevel()) && CurrentLevel() == LastLevel() + 1;
  if (isJustPastLastArea) {
    Area().reward_claimed_state = AreaRewardClaimState::HasReward;
    return;
  }
  const auto& area = Get(CurrentLevel());
  // Area ids must rise along the way, as only a higher id marks the reward.
  if (Area().current_area < area.AreaId) Area().reward_claimed_state = AreaRewardClaimState::HasReward;
  Area().current_area = area.AreaId;
}

void AreaProgress::Continue() {
  Area().reward_claimed_state = AreaRewardClaimState::Nothing;
  if (IsPastLastArea()) return;  // the bar stays full
  // Steps beyond the target carry over: 12 of 10 leaves 2. This needs the old target, so it comes
  // before the new one is set.
  Area().progress_current = std::max(Area().progress_current - Area().progress_target, 0);
  Area().progress_target = LevelsOf(Get(CurrentLevel()));
}

void AreaProgress::Regenerate() {
  const auto* area = Find(CurrentLevel());
  if (!area) return;
  const int before = Area().progress_current;
  Area().current_area = area->AreaId;
  Area().progress_target = LevelsOf(*area);
  // Counts finished levels: at level 14 of an area from 11 on, 3 are done.
  Area().progress_current = CurrentLevel() - area->StartLevel;
  // An open reward is dropped only when the recount moves the bar forward.
  if (before < Area().progress_current) Area().reward_claimed_state = AreaRewardClaimState::Nothing;
}

}  // namespace Player
