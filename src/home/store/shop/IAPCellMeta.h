#pragma once

#include "framework/list/BaseScrollCell.h"
#include "home/store/PurchaseProduct.h"
#include "player/config/ConfigClientShopRawMeta.h"

namespace Home {

// A product in the shop's list, with the row of the shop's table that says how it is shown.
struct IAPCellMeta : Framework::BaseScrollCellMeta {
  using Ptr = std::shared_ptr<IAPCellMeta>;
  static constexpr int FooterType = -2;
  static constexpr int MoreProductsType = -3;

  IAPCellMeta(const Player::ConfigClientShopRawMeta& row, PurchaseProduct product)
      : BaseScrollCellMeta(row.UiType), ShopRawMeta(row), Product(std::move(product)) {}

  // Its purchase window is open, and the cell shows how long.
  bool IsCountDownToEndState() const {
    return ShopRawMeta.CountdownType > 0 && Product.GetTimerState() == Player::TimerStateEnum::CountDownToEnd;
  }

  Player::ConfigClientShopRawMeta ShopRawMeta;
  PurchaseProduct Product;
};

}  // namespace Home
