#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_server_game": a setting that is the same for every group.
struct ConfigServerGameRawMeta : GroupedRow<ConfigServerGameRawMeta> {
  std::string Key;
  std::string Value;

  const std::string& Predicate(int) const override { return Value; }

  static void Describe(Engine::TypeBuilder<ConfigServerGameRawMeta>& row) {
    row.Member("Key", &ConfigServerGameRawMeta::Key).Key();
    row.Member("Value", &ConfigServerGameRawMeta::Value);
  }
};

}  // namespace Player
