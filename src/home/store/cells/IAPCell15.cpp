#include "home/store/cells/IAPCell15.h"

#include "home/store/cells/IAPCellHelper.h"

namespace Home {

void IAPCell15::ShowProduct() {
  if (tagView) tagView->UpdateUI(Meta());
  title->SetText(Title());
  const Player::Reward2 reward = Meta().Product.GetReward();
  coinCount->SetText(IAPCellHelper::GetCoinCountText(reward));
  IAPCellHelper::SetAssetItemList(items, Player::CommonRewardData(reward).GetItemDataWithoutCoin());
  timer->SetActive(Meta().ShopRawMeta.CountdownType > 0);
}

void IAPCell15::Describe(Engine::TypeBuilder<IAPCell15>& type) {
  type.Base<IAPCell>();
  type.Member("tagView", &IAPCell15::tagView);
  type.Member("title", &IAPCell15::title);
  type.Member("coinCount", &IAPCell15::coinCount);
  type.Member("items", &IAPCell15::items);
  type.Member("timer", &IAPCell15::timer);
}

}  // namespace Home
