#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/AssetType.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_server_asset": what an asset is and does.
struct ConfigServerAssetRawMeta : KeyedRow<ConfigServerAssetRawMeta> {
  int AssetId = 0;
  AssetType Type{};
  std::string Name;
  int UnlockLevel = 0;
  int TargetCount = 0;   // tiles, groups or moves that the prop acts on
  int InitialValue = 0;  // what a new player starts with

  static void Describe(Engine::TypeBuilder<ConfigServerAssetRawMeta>& row) {
    row.Member("AssetId", &ConfigServerAssetRawMeta::AssetId).Key();
    row.Member("Type", &ConfigServerAssetRawMeta::Type);
    row.Member("Name", &ConfigServerAssetRawMeta::Name);
    row.Member("UnlockLevel", &ConfigServerAssetRawMeta::UnlockLevel);
    row.Member("TargetCount", &ConfigServerAssetRawMeta::TargetCount);
    row.Member("InitialValue", &ConfigServerAssetRawMeta::InitialValue);
  }
};

}  // namespace Player
