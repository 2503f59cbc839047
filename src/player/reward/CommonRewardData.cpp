/*
 * Flattens rewards into one list of display items and picks subsets of it. The getters pass a test
 * to GetItemDataListWithFunc, which returns copies in their original order and leaves the data
 * unchanged.
 */
#include "player/reward/CommonRewardData.h"

#include <algorithm>

namespace Player {

void CommonRewardData::AddRewards(const std::vector<Reward2>& rewards) {
  for (const Reward2& reward : rewards) {
    // Once a box is set, the heads of later rewards are ignored, but their content still joins the
    // list.
    if (BoxId == 0 && reward.Head) BoxId = reward.Head->AssetId;
    for (const Asset2& asset : reward.Content) ItemDataList.emplace_back(asset);
  }
}

CommonRewardData::Items CommonRewardData::GetItemDataListWithFunc(
    const std::function<bool(const CommonRewardItemData&)>& predicate) const {
  Items chosen;
  std::copy_if(ItemDataList.begin(), ItemDataList.end(), std::back_inserter(chosen), predicate);
  return chosen;
}

CommonRewardData::Items CommonRewardData::GetItemDataWithoutCoin() const {
  return GetItemDataListWithFunc([](const auto& item) { return item.AssetEnum != Player::AssetEnum::coin; });
}

CommonRewardData::Items CommonRewardData::GetPropNormalItemDataList() const {
  return GetItemDataListWithFunc(std::mem_fn(&CommonRewardItemData::IsNormalProp));
}

CommonRewardData::Items CommonRewardData::GetAssetTimeItemDataList() const {
  return GetItemDataListWithFunc(std::mem_fn(&CommonRewardItemData::IsTimeAsset));
}

}  // namespace Player
