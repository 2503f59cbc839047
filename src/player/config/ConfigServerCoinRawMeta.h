#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_server_coin": something bought with coins.
struct ConfigServerCoinRawMeta : KeyedRow<ConfigServerCoinRawMeta> {
  std::string CoinProductId;
  int RewardId = 0;
  int BuyPrice = 0;          // in coins
  std::string AssetListStr;  // reward text

  static void Describe(Engine::TypeBuilder<ConfigServerCoinRawMeta>& row) {
    row.Member("CoinProductId", &ConfigServerCoinRawMeta::CoinProductId).Key();
    row.Member("RewardId", &ConfigServerCoinRawMeta::RewardId);
    row.Member("BuyPrice", &ConfigServerCoinRawMeta::BuyPrice);
    row.Member("AssetListStr", &ConfigServerCoinRawMeta::AssetListStr).Alias("AssetList");
  }
};

}  // namespace Player
