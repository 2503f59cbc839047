/*
 * Reads an event's rows from the tables and works out from them which of its windows is open. The
 * constructor checks and sorts the loops once; GetCurrentLoop lays them into the present cycle and
 * returns the first that holds the time.
 */
#include "events/rules/engine/ActivityMeta.h"

#include <algorithm>
#include <cstdlib>
#include <stdexcept>

#include "events/rules/engine/ActivityBiweeklyLoopManager.h"
#include "events/rules/engine/ActivityRows.h"
#include "player/Ferrule.h"

namespace Events {

using Foundation::TimeSpan;
using Player::ActivityType;
using Player::ConfigServerActivityLoopRawMeta;
using Player::LoopInfo;

namespace {

void Check(const ConfigServerActivityLoopRawMeta& loop) {
  constexpr int MostHours = 50 * 365 * 24;  // more than 68 years of seconds are too many for an int
  for (const int hours : {loop.StartDay, loop.StartTime, loop.Duration}) {
    if (hours < -MostHours || hours > MostHours) {
      throw std::out_of_range("loop " + std::to_string(loop.LoopId) + " lies beyond the calendar");
    }
  }
}

LoopInfo WindowOf(const ConfigServerActivityLoopRawMeta& loop, const LoopInfo& cycle) {
  // StartDay counts from 1: day 3, hour 10 and a duration of 48 open the window 2 days and 10
  // hours into the cycle and close it 48 hours later.
  const auto start = cycle.StartTime + TimeSpan::FromDays(loop.StartDay - 1) + TimeSpan::FromHours(loop.StartTime);
  return {loop.LoopId, start, start + TimeSpan::FromHours(loop.Duration)};
}

}  // namespace

ActivityMeta::ActivityMeta(ActivityType type) : _type(type), _loops(RowsOf<ConfigServerActivityLoopRawMeta>(type)) {
  // The last row wins if there are several; without one, SwitchOnByLevel is false at any level.
  for (const auto& row : RowsOf<Player::ConfigServerActivityRawMeta>(type)) _row = row;
  // One loop out of range throws out of the constructor, so no meta comes to exist with it.
  std::ranges::for_each(_loops, Check);
  // Stable, so loops with the same StartDay keep the order of their rows, and the earlier row wins
  // where both are open.
  std::ranges::stable_sort(_loops, {}, &ConfigServerActivityLoopRawMeta::StartDay);
}

std::string ActivityMeta::Word() const {
  switch (_type) {
    case ActivityType::TilePass: return "tile_pass";
    case ActivityType::FlowerFestival: return "flower_festival";
    case ActivityType::GoldenCup: return "golden_cup";
    case ActivityType::BountyTreasure: return "bounty_treasure";
    case ActivityType::WaterRace: return "water_race";
    default: return Name();
  }
}

bool ActivityMeta::SwitchOnByLevel() const {
  return _row && Player::Ferrule::RootAttr().level.current_level >= _row->StartLevel;
}

std::optional<LoopInfo> ActivityMeta::GetCurrentLoop() const {
  // Read once, so that the cycle and the windows are judged by the same moment.
  const auto now = Foundation::DateTime::Now();
  const LoopInfo cycle = ActivityBiweeklyLoopManager::GetLoopInfo(now);
  for (const auto& loop : _loops) {
    const LoopInfo window = WindowOf(loop, cycle);
    if (window.IsTimeInLoop(now)) return window;
  }
  return {};
}

}  // namespace Events
