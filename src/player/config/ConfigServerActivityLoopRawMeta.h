#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_server_activity_loop": when an event runs within each cycle of the calendar, 28 days.
struct ConfigServerActivityLoopRawMeta : KeyedRow<ConfigServerActivityLoopRawMeta> {
  int LoopId = 0;
  std::string Name;
  std::string Des;
  int ActivityType = 0;
  int StartDay = 0;   // counted from 1
  int StartTime = 0;  // hours after the start of that day
  int Duration = 0;   // hours

  static void Describe(Engine::TypeBuilder<ConfigServerActivityLoopRawMeta>& row) {
    row.Member("LoopId", &ConfigServerActivityLoopRawMeta::LoopId).Alias("LoopID").Key();
    row.Member("Name", &ConfigServerActivityLoopRawMeta::Name);
    row.Member("Des", &ConfigServerActivityLoopRawMeta::Des);
    row.Member("ActivityType", &ConfigServerActivityLoopRawMeta::ActivityType);
    row.Member("StartDay", &ConfigServerActivityLoopRawMeta::StartDay);
    row.Member("StartTime", &ConfigServerActivityLoopRawMeta::StartTime);
    row.Member("Duration", &ConfigServerActivityLoopRawMeta::Duration);
  }
};

}  // namespace Player
