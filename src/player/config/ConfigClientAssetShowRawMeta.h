#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_client_asset_show": how an asset is shown.
struct ConfigClientAssetShowRawMeta : KeyedRow<ConfigClientAssetShowRawMeta> {
  int AssetId = 0;
  std::string ResourceFolder;  // folder of its pictures
  int ShowType = 0;            // of a box: the kind of its bubble
  int ShowName = 0;            // text id
  int ShowSummary = 0;         // text id; of a box: the text of its bubble

  static void Describe(Engine::TypeBuilder<ConfigClientAssetShowRawMeta>& row) {
    row.Member("AssetId", &ConfigClientAssetShowRawMeta::AssetId).Key();
    row.Member("ResourceFolder", &ConfigClientAssetShowRawMeta::ResourceFolder);
    row.Member("ShowType", &ConfigClientAssetShowRawMeta::ShowType);
    row.Member("ShowName", &ConfigClientAssetShowRawMeta::ShowName).Alias("ShowNameId");
    row.Member("ShowSummary", &ConfigClientAssetShowRawMeta::ShowSummary).Alias("ShowSummaryId");
  }
};

}  // namespace Player
