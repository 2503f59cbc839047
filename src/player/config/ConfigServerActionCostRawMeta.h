#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_server_action_cost": what a named action adds to the effort of the current level.
struct ConfigServerActionCostRawMeta : KeyedRow<ConfigServerActionCostRawMeta> {
  std::string Action;
  std::string Des;
  int Cost = 0;

  static void Describe(Engine::TypeBuilder<ConfigServerActionCostRawMeta>& row) {
    row.Member("Action", &ConfigServerActionCostRawMeta::Action).Key();
    row.Member("Des", &ConfigServerActionCostRawMeta::Des);
    row.Member("Cost", &ConfigServerActionCostRawMeta::Cost);
  }
};

}  // namespace Player
