#pragma once

#include <functional>
#include <vector>

#include "player/reward/CommonRewardItemData.h"

namespace Player {

enum class BoxBubbleShowType { None = 0, BubbleNoText = 1, BubbleWithText = 2 };

// A reward as popups, shop cells and events show it: its items, and the box they come in.
struct CommonRewardData {
  int BoxId = 0;  // asset id; 0 without a box
  std::vector<CommonRewardItemData> ItemDataList;
  BoxBubbleShowType BubbleShowType = BoxBubbleShowType::None;
  int BubbleDescLanguageId = 0;  // text id

  CommonRewardData() = default;
  explicit CommonRewardData(const Reward2& reward) { AddRewards({reward}); }

  // The first box among all of them stays.
  void AddRewards(const std::vector<Reward2>& rewards);

  bool IsBoxReward() const { return BoxId != 0; }
  bool HasAsset() const { return !ItemDataList.empty(); }
  int GetRewardItemCount() const { return static_cast<int>(ItemDataList.size()); }
  const CommonRewardItemData* GetFirstRewardData() const { return HasAsset() ? &ItemDataList.front() : nullptr; }

  using Items = std::vector<CommonRewardItemData>;
  Items GetItemDataListWithFunc(const std::function<bool(const CommonRewardItemData&)>& predicate) const;
  Items GetItemDataWithoutCoin() const;
  Items GetPropNormalItemDataList() const;
  Items GetAssetTimeItemDataList() const;
};

}  // namespace Player
