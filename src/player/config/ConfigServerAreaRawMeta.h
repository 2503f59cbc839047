#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_server_area": a stretch of levels and the reward at its end.
struct ConfigServerAreaRawMeta : KeyedRow<ConfigServerAreaRawMeta> {
  int AreaId = 0;
  int StartLevel = 0;
  int EndLevel = 0;  // inclusive
  int RewardId = 0;
  std::string AssetList;  // reward text

  static void Describe(Engine::TypeBuilder<ConfigServerAreaRawMeta>& row) {
    row.Member("AreaId", &ConfigServerAreaRawMeta::AreaId).Key();
    row.Member("StartLevel", &ConfigServerAreaRawMeta::StartLevel);
    row.Member("EndLevel", &ConfigServerAreaRawMeta::EndLevel);
    row.Member("RewardId", &ConfigServerAreaRawMeta::RewardId);
    row.Member("AssetList", &ConfigServerAreaRawMeta::AssetList);
  }
};

}  // namespace Player
