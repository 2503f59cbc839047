#pragma once

#include <string>

#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_server_reward_award": a prize of the award box after a passed level.
struct ConfigServerRewardAwardRawMeta : KeyedRow<ConfigServerRewardAwardRawMeta> {
  int ID = 0;
  std::string AssetList;         // reward text
  std::string AssetWeightsList;  // its chance in the first, second, … award, separated by "|"

  // The last weight stands for all later awards; 0 where there is none.
  int GetWeightByIndex(int index) const;

  static void Describe(Engine::TypeBuilder<ConfigServerRewardAwardRawMeta>& row) {
    row.Member("ID", &ConfigServerRewardAwardRawMeta::ID).Key();
    row.Member("AssetList", &ConfigServerRewardAwardRawMeta::AssetList);
    row.Member("AssetWeightsList", &ConfigServerRewardAwardRawMeta::AssetWeightsList);
  }
};

}  // namespace Player
