#pragma once

#include <string>

#include "player/config/KeyedRow.h"
#include "player/reward/Reward2.h"

namespace Player {

// A row of "config_server_activity_pvp_reward": what a rank in an event is worth.
struct ConfigServerActivityPvpRewardRawMeta : KeyedRow<ConfigServerActivityPvpRewardRawMeta> {
  int Id = 0;
  int ActivityType = 0;
  std::string Name;
  int TaskIndex = 0;
  int Rank = 0;
  std::string AssetList;  // reward text

  Reward2 GetReward() const;  // throws when the text is empty or no reward

  static void Describe(Engine::TypeBuilder<ConfigServerActivityPvpRewardRawMeta>& row) {
    row.Member("Id", &ConfigServerActivityPvpRewardRawMeta::Id).Key();
    row.Member("ActivityType", &ConfigServerActivityPvpRewardRawMeta::ActivityType);
    row.Member("Name", &ConfigServerActivityPvpRewardRawMeta::Name);
    row.Member("TaskIndex", &ConfigServerActivityPvpRewardRawMeta::TaskIndex);
    row.Member("Rank", &ConfigServerActivityPvpRewardRawMeta::Rank);
    row.Member("AssetList", &ConfigServerActivityPvpRewardRawMeta::AssetList);
  }
};

}  // namespace Player
