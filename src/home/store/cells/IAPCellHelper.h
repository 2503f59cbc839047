#pragma once

#include <vector>

#include "home/reward/CommonRewardItemView.h"
#include "home/store/PurchaseProduct.h"
#include "player/reward/CommonRewardData.h"

namespace Home {

// What the views of products have in common.
class IAPCellHelper {
 public:
  // Buys the product and thanks the player; finished is told once, whatever happens.
  static void CellClick(const PurchaseProduct& product, Engine::Action finished);

  // One item on each view. Views that are left over are hidden.
  static void SetAssetItemList(const std::vector<Engine::Ref<CommonRewardItemView>>& views,
                               const Player::CommonRewardData::Items& items);
  static std::string GetCoinCountText(const Player::Reward2& reward);  // "x1500", or empty
};

}  // namespace Home
