#pragma once

#include "framework/page/UiPageViewCell.h"
#include "home/store/PurchaseProduct.h"
#include "player/config/ConfigClientIapBannerRawMeta.h"

namespace Home {

// An offer on a banner, with its row of the banners' table.
struct IAPBannerMeta : Framework::UiPageViewMeta {
  using Ptr = std::shared_ptr<IAPBannerMeta>;
  using List = std::vector<Ptr>;

  IAPBannerMeta(const Player::ConfigClientIapBannerRawMeta& row, PurchaseProduct product, std::string media)
      : UiPageViewMeta("IAP/Banner/Page" + std::to_string(row.UiType)),
        RawMeta(row),
        Product(std::move(product)),
        IapMedia(std::move(media)) {}

  Player::ConfigClientIapBannerRawMeta RawMeta;
  PurchaseProduct Product;
  std::string IapMedia;  // the surface that sells, for the reports

  // Set by the strip that shows it.
  Engine::Action OnCellClicked;
  Engine::Action OnCellFail;
  Engine::Action OnCellSucceed;
};

}  // namespace Home
