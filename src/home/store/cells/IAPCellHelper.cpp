/*
 * Holds the steps that product cells share: buying on a tap, filling the reward views and writing
 * the coin number. A purchase is checked first and then handed to IAPHelper with two callbacks, of
 * which the first also thanks the player.
 */
#include "home/store/cells/IAPCellHelper.h"

#include "engine/scene/Node.h"
#include "foundation/log/LogManager.h"
#include "framework/popup/PopupManager.h"
#include "home/store/IAPHelper.h"
#include "home/store/results/IAPResultPopupSuccessInfo.h"
#include "home/store/results/IAPResultPopupUnavailableInfo.h"
#include "player/AssetEnum.h"
#include "player/reward/RewardHelper.h"

using Framework::PopupManager;

namespace Home {

void IAPCellHelper::CellClick(const PurchaseProduct& product, Engine::Action finished) {
  if (!product.CanBuy()) {
    PopupManager::Instance().Push<IAPResultPopupUnavailableInfo>();
    return finished();
  }
  // The popup is pushed without a parameter, so closing it closes the shop too. finished is
  // captured by copy, because the purchase may outlive this call.
  const auto thank = [finished] {
    PopupManager::Instance().Push<IAPResultPopupSuccessInfo>();
    finished();
  };
  IAPHelper::BuyProduct(product.ProductId, thank, finished);
}

void IAPCellHelper::SetAssetItemList(const std::vector<Engine::Ref<CommonRewardItemView>>& views,
                                     const Player::CommonRewardData::Items& items) {
  if (items.size() > views.size()) {
    Foundation::LogManager::LogFatal("asset count more then view count ", nullptr, "CommonReward",
                                     Foundation::FatalLevel::P3);
  }
  // Running over the views rather than the items keeps both indexes in range. With 3 views and 2
  // items the third view is switched off.
  for (size_t i = 0; i < views.size(); ++i) {
    views[i]->Owner()->SetActive(i < items.size());
    if (i < items.size()) views[i]->SetData(items[i]);
  }
}

std::string IAPCellHelper::GetCoinCountText(const Player::Reward2& reward) {
  const int coins = Player::RewardHelper::GetAssetNum(reward, static_cast<int>(Player::AssetEnum::coin));
  return coins > 0 ? "x" + std::to_string(coins) : "";
}

}  // namespace Home
