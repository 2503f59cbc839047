#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_client_level_tips": what is explained before a level.
struct ConfigClientLevelTipsRawMeta : KeyedRow<ConfigClientLevelTipsRawMeta> {
  int TipsId = 0;
  int LevelIndex = 0;
  int TipsType = 0;  // 1 a new prop, 2 a new obstacle
  std::string ItemPic;
  int TextId = 0;

  static void Describe(Engine::TypeBuilder<ConfigClientLevelTipsRawMeta>& row) {
    row.Member("TipsId", &ConfigClientLevelTipsRawMeta::TipsId).Key();
    row.Member("LevelIndex", &ConfigClientLevelTipsRawMeta::LevelIndex);
    row.Member("TipsType", &ConfigClientLevelTipsRawMeta::TipsType);
    row.Member("ItemPic", &ConfigClientLevelTipsRawMeta::ItemPic);
    row.Member("TextId", &ConfigClientLevelTipsRawMeta::TextId);
  }
};

}  // namespace Player
