/*
 * Puts assets into the player's data and takes them out, choosing the place by the asset's type.
 * Coins go to the currency, other counted assets to a table of counts, and timed ones to a table
 * of end times or, for unlimited lives, to LifeActions. A reward is a list of such assets, granted
 * one by one and reported in a separate pass.
 */
#include "player/actions/Inventory.h"

#include <algorithm>
#include <stdexcept>

#include "player/Ferrule.h"
#include "player/TimeHelper.h"
#include "player/actions/AssetReport.h"
#include "player/actions/LifeActions.h"
#include "player/reward/AssetHelper.h"
#include "player/reward/RewardHelper.h"

namespace Player {

namespace {

[[noreturn]] void Fail(const std::string& message) { throw std::runtime_error(message); }

void TakeCounted(const Asset2& asset) {
  RootAttr& root = Ferrule::RootAttr();
  if (AssetHelper::IsCoin(asset)) {
    root.currency.current_coin -= asset.Value;
    return;
  }
  const std::string id = std::to_string(asset.AssetId);
  // An asset without an entry fails with a different message from one whose count is too low;
  // neither failure changes the count.
  int* count = root.asset.current_assets.Edit().Find(asset.AssetId);
  if (!count) Fail("尚未获得" + id + "类型的道具");
  if (*count < asset.Value) Fail(id + "类型的道具数量不足");
  *count -= asset.Value;
}

void StartTimed(const Asset2& asset) {
  if (asset.AssetId == static_cast<int>(AssetEnum::unlimited_life)) {
    LifeActions::AddUnlimitedLife(asset.Value);
    return;
  }
  int64_t& end = Ferrule::RootAttr().asset.end_timestamps.Edit()[asset.AssetId];
  // Adds to the time left, or starts from now when it has run out. At 1000, five minutes turn an
  // end of 1300 into 1600 and an end of 400 into 1300. Value is widened before the multiplication,
  // so the product cannot overflow an int.
  end = std::max(TimeHelper::Now(), end) + int64_t{asset.Value} * 60;
}

}  // namespace

void Inventory::AddAsset(const Asset2& asset) {
  if (asset.Type != AssetType::ByCount) Fail("可添加到背包的道具只能是按个数使用的道具");
  if (AssetHelper::IsCoin(asset)) return AddCoins(asset.Value);
  int& count = Ferrule::RootAttr().asset.current_assets.Edit()[asset.AssetId];
  count = AssetHelper::Sum(count, asset.Value);
}

void Inventory::AddCoins(int count) {
  auto& coins = Ferrule::RootAttr().currency.current_coin;
  coins = AssetHelper::Sum(coins, count);
}

void Inventory::UseAsset(const Asset2& asset) {
  switch (asset.Type) {
    case AssetType::ByCount: return TakeCounted(asset);
    case AssetType::ByTime: return StartTimed(asset);
    case AssetType::UnboxImmediately: Fail("无法使用一个Box类型的道具");
    default: return;
  }
}

void Inventory::AddReward(const Reward2& reward) {
  // Assets are granted in list order, so a nested box throws after those before it have been
  // added. CheckReward finds the box beforehand.
  for (const Asset2& asset : reward.Content) {
    switch (asset.Type) {
      case AssetType::ByCount: AddAsset(asset); break;
      case AssetType::ByTime: UseAsset(asset); break;
      case AssetType::UnboxImmediately: Fail("不支持Reward里嵌套Reward");
      default: break;
    }
  }
}

void Inventory::CheckReward(const Reward2& reward) {
  for (const Asset2& asset : reward.Content) {
    if (asset.Type == AssetType::UnboxImmediately) Fail("不支持Reward里嵌套Reward");
    AssetReport::Check(asset.AssetId);
  }
}

void Inventory::ReportAddReward(const Reward2& reward, const std::string& source, int rewardId) {
  for (const Asset2& asset : reward.Content) AssetReport::Get(asset.AssetId, asset.Value, source, rewardId);
}

void Inventory::AddRewardAndReport(const std::string& rewardText, const std::string& source) {
  const Reward2 reward = RewardHelper::ParseReward(rewardText);
  // Granting comes first, so a reward that cannot be granted is not reported.
  AddReward(reward);
  ReportAddReward(reward, source);
}

void Inventory::CountRewardedAd(AssetEnum asset) {
  ++Ferrule::RootAttr().asset.reward_ad_buy_times_dict.Edit()[static_cast<int32_t>(asset)];
}

}  // namespace Player
