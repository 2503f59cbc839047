#pragma once

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_client_activity_entrance": where the home screen shows the icon of an event.
struct ConfigClientActivityEntranceRawMeta : KeyedRow<ConfigClientActivityEntranceRawMeta> {
  int ActivityType = 0;
  int Location = 0;  // 1 top, 2 left, 3 right
  int Priority = 0;  // order among the icons of one place

  static void Describe(Engine::TypeBuilder<ConfigClientActivityEntranceRawMeta>& row) {
    row.Member("ActivityType", &ConfigClientActivityEntranceRawMeta::ActivityType).Key();
    row.Member("Location", &ConfigClientActivityEntranceRawMeta::Location);
    row.Member("Priority", &ConfigClientActivityEntranceRawMeta::Priority);
  }
};

}  // namespace Player
