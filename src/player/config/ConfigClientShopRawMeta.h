#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"
#include "player/config/ProductRecommendType.h"

namespace Player {

// A row of "config_client_shop_u0_0" and its siblings: how the shop shows a product group.
struct ConfigClientShopRawMeta : KeyedRow<ConfigClientShopRawMeta> {
  std::string GroupId;
  int Priority = 0;
  int UiType = 0;
  int TagType = 0;        // which of its cell's ribbons it wears, from 1; 0: none
  int CountdownType = 0;  // above 0: shows the countdown of the purchase window
  int Title = 0;          // text id
  ProductRecommendType RecommendType{};

  static void Describe(Engine::TypeBuilder<ConfigClientShopRawMeta>& row) {
    row.Member("GroupId", &ConfigClientShopRawMeta::GroupId).Key();
    row.Member("Priority", &ConfigClientShopRawMeta::Priority);
    row.Member("UiType", &ConfigClientShopRawMeta::UiType);
    row.Member("TagType", &ConfigClientShopRawMeta::TagType);
    row.Member("CountdownType", &ConfigClientShopRawMeta::CountdownType);
    row.Member("Title", &ConfigClientShopRawMeta::Title);
    row.Member("RecommendType", &ConfigClientShopRawMeta::RecommendType);
  }
};

}  // namespace Player
