#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_client_game": a setting of the client, with a cell for each user group.
struct ConfigClientGameRawMeta : GroupedRow<ConfigClientGameRawMeta> {
  std::string Key;
  std::string Value;  // for players of no known group
  std::string U0_0;
  std::string U1_0;
  std::string U2_0;
  std::string U0_2;

  // The cell of a UserGroupEnum. An empty one is not replaced by Value.
  const std::string& Predicate(int group) const override {
    switch (group) {
      case 0: return U0_0;
      case 1: return U1_0;
      case 2: return U2_0;
      case 3: return U0_2;
      default: return Value;
    }
  }

  static void Describe(Engine::TypeBuilder<ConfigClientGameRawMeta>& row) {
    row.Member("Key", &ConfigClientGameRawMeta::Key).Key();
    row.Member("Value", &ConfigClientGameRawMeta::Value);
    row.Member("U0_0", &ConfigClientGameRawMeta::U0_0);
    row.Member("U1_0", &ConfigClientGameRawMeta::U1_0);
    row.Member("U2_0", &ConfigClientGameRawMeta::U2_0);
    row.Member("U0_2", &ConfigClientGameRawMeta::U0_2);
  }
};

}  // namespace Player
