/*
 * Keeps one level-list row as plain fields and tells the type builder which name belongs to which
 * field. Describe is static and works with member pointers, so it needs no row to exist, and a new
 * field must be added in both places before the builder knows of it.
 */
#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"
#include "player/config/LevelKinds.h"

namespace Player {

// A row of "config_level_list": which level stands at a number, and its stakes.
struct ConfigLevelListRawMeta : KeyedRow<ConfigLevelListRawMeta> {
  int LevelIndex = 0;
  std::string LevelId;
  std::string DDALevelId1;
  std::string DDALevelId2;
  std::string DDALevelId3;
  std::string DDAMatrix;  // thresholds of effort, separated by "|"
  // The empty braces set the enum to its zero value, so a row that has not been filled in is still
  // well defined.
  DDAType Dda{};
  LevelType Type{};
  int LevelCoin = 0;
  int RewardCoinMultiple = 0;

  static void Describe(Engine::TypeBuilder<ConfigLevelListRawMeta>& row) {
    row.Member("LevelIndex", &ConfigLevelListRawMeta::LevelIndex).Key();
    row.Member("LevelId", &ConfigLevelListRawMeta::LevelId);
    row.Member("DDALevelId1", &ConfigLevelListRawMeta::DDALevelId1);
    row.Member("DDALevelId2", &ConfigLevelListRawMeta::DDALevelId2);
    row.Member("DDALevelId3", &ConfigLevelListRawMeta::DDALevelId3);
    row.Member("DDAMatrix", &ConfigLevelListRawMeta::DDAMatrix);
    // A member called DDAType would clash with the enum of that name inside the struct, so the
    // alias carries that spelling; Type and LevelType are paired alike.
    row.Member("Dda", &ConfigLevelListRawMeta::Dda).Alias("DDAType");
    row.Member("Type", &ConfigLevelListRawMeta::Type).Alias("LevelType");
    row.Member("LevelCoin", &ConfigLevelListRawMeta::LevelCoin);
    row.Member("RewardCoinMultiple", &ConfigLevelListRawMeta::RewardCoinMultiple);
  }
};

}  // namespace Player
