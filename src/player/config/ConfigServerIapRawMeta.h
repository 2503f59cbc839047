#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/IapType.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_server_iap": a product of the store.
struct ConfigServerIapRawMeta : KeyedRow<ConfigServerIapRawMeta> {
  std::string ProductId;
  std::string GroupId;
  IapType Type{};
  std::string AssetListStr;  // reward text
  float BuyPrice = 0;
  int TagID = 0;  // text id: what its ribbon says

  static void Describe(Engine::TypeBuilder<ConfigServerIapRawMeta>& row) {
    row.Member("ProductId", &ConfigServerIapRawMeta::ProductId).Key();
    row.Member("GroupId", &ConfigServerIapRawMeta::GroupId);
    row.Member("Type", &ConfigServerIapRawMeta::Type).Alias("IapType");
    row.Member("AssetListStr", &ConfigServerIapRawMeta::AssetListStr).Alias("AssetList");
    row.Member("BuyPrice", &ConfigServerIapRawMeta::BuyPrice);
    row.Member("TagID", &ConfigServerIapRawMeta::TagID);
  }
};

}  // namespace Player
