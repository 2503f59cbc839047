#pragma once

#include <string>

#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_level_value_test": levels that are tried out in place of the one at a number.
struct ConfigLevelValueTestRawMeta : KeyedRow<ConfigLevelValueTestRawMeta> {
  int TestLevelIndex = 0;
  int TestLevelIndexProb = 0;  // chance in per cent
  std::string LevelIdList;     // separated by "|"

  static void Describe(Engine::TypeBuilder<ConfigLevelValueTestRawMeta>& row) {
    row.Member("TestLevelIndex", &ConfigLevelValueTestRawMeta::TestLevelIndex).Key();
    row.Member("TestLevelIndexProb", &ConfigLevelValueTestRawMeta::TestLevelIndexProb);
    row.Member("LevelIdList", &ConfigLevelValueTestRawMeta::LevelIdList);
  }
};

}  // namespace Player
