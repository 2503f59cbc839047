#pragma once

#include <optional>
#include <string>

#include "player/config/KeyedRow.h"
#include "player/reward/Reward2.h"

namespace Player {

// A row of "config_server_activity_pve_reward": a task of an event and its prizes on the two tracks.
struct ConfigServerActivityPveRewardRawMeta : KeyedRow<ConfigServerActivityPveRewardRawMeta> {
  int Id = 0;
  int ActivityType = 0;
  std::string Name;
  int TaskIndex = 0;
  int Requirement = 0;        // amount that the task needs
  std::string AssetListFree;  // reward texts
  std::string AssetListIAP;

  // Nothing when the track has no prize.
  std::optional<Reward2> GetRewardFree() const;
  std::optional<Reward2> GetRewardIAP() const;

  static void Describe(Engine::TypeBuilder<ConfigServerActivityPveRewardRawMeta>& row) {
    row.Member("Id", &ConfigServerActivityPveRewardRawMeta::Id).Key();
    row.Member("ActivityType", &ConfigServerActivityPveRewardRawMeta::ActivityType);
    row.Member("Name", &ConfigServerActivityPveRewardRawMeta::Name);
    row.Member("TaskIndex", &ConfigServerActivityPveRewardRawMeta::TaskIndex);
    row.Member("Requirement", &ConfigServerActivityPveRewardRawMeta::Requirement);
    row.Member("AssetListFree", &ConfigServerActivityPveRewardRawMeta::AssetListFree);
    row.Member("AssetListIAP", &ConfigServerActivityPveRewardRawMeta::AssetListIAP);
  }
};

}  // namespace Player
