#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_server_shop": when and how often a product group may be bought.
struct ConfigServerShopRawMeta : KeyedRow<ConfigServerShopRawMeta> {
  std::string GroupId;
  bool Switch = false;
  int StartLevel = 0;
  int LtCount = 0;        // purchases in a lifetime; 0 or less: no limit
  std::string StartTime;  // yyyyMMdd, or an integer up to 0 for long ago
  int Duration = 0;       // hours that a window stays open; 0 or less: without end
  int DurationCount = 0;  // purchases within one window; 0 or less: no limit
  int ResetCd = 0;        // days from one window to the next; 0 or less: a single window

  static void Describe(Engine::TypeBuilder<ConfigServerShopRawMeta>& row) {
    row.Member("GroupId", &ConfigServerShopRawMeta::GroupId).Key();
    row.Member("Switch", &ConfigServerShopRawMeta::Switch);
    row.Member("StartLevel", &ConfigServerShopRawMeta::StartLevel);
    row.Member("LtCount", &ConfigServerShopRawMeta::LtCount);
    row.Member("StartTime", &ConfigServerShopRawMeta::StartTime);
    row.Member("Duration", &ConfigServerShopRawMeta::Duration);
    row.Member("DurationCount", &ConfigServerShopRawMeta::DurationCount);
    row.Member("ResetCd", &ConfigServerShopRawMeta::ResetCd).Alias("ResetCD");
  }
};

}  // namespace Player
