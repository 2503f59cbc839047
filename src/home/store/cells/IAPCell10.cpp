/*
 * Shows a bundle with its tag, title, coins and other items. Coins have a text of their own and
 * are therefore left out of the item row; derived cells change how they are written through
 * CoinText.
 */
#include "home/store/cells/IAPCell10.h"

#include <algorithm>

#include "home/store/cells/IAPCellHelper.h"
#include "home/store/cells/IAPUtil.h"
#include "player/AssetEnum.h"
#include "player/reward/RewardHelper.h"

namespace Home {

void IAPCell10::ShowProduct() {
  if (_tagView) _tagView->UpdateUI(Meta());
  _title->SetText(Title());
  const Player::Reward2 reward = Meta().Product.GetReward();
  _coin->SetText(CoinText(reward));
  ShowItems(Player::CommonRewardData(reward).GetItemDataWithoutCoin());
}

// Few of them stand in the middle of the row.
void IAPCell10::ShowItems(const Player::CommonRewardData::Items& given) {
  IAPCellHelper::SetAssetItemList(_items, given);
  // Counts the views left unused; the minimum keeps it at 0 when more is given than the row can
  // hold.
  const auto left = static_cast<float>(_items.size() - std::min(_items.size(), given.size()));
  // Needs at least two item views. With four views 1.5 apart and two items given, the row moves
  // right by 2 * 1.5 / 2 = 1.5.
  const float distance = _items[1]->Owner()->LocalPosition().X - _items[0]->Owner()->LocalPosition().X;
  _itemRow->SetLocalPosition({left * distance / 2, 0});
}

std::string IAPCell10::CoinText(const Player::Reward2& reward) const {
  const int coins = Player::RewardHelper::GetAssetNum(reward, static_cast<int>(Player::AssetEnum::coin));
  // A bundle without coins shows an empty text instead of a 0.
  return coins == 0 ? "" : IAPUtil::ThousandsPlusSpace(std::to_string(coins));
}

void IAPCell10::Describe(Engine::TypeBuilder<IAPCell10>& type) {
  using T = IAPCell10;
  type.Base<IAPCell>();
  type.Members<&T::_tagView, &T::_title, &T::_coin, &T::_itemRow, &T::_items>();
}

}  // namespace Home
