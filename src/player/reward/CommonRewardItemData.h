#pragma once

#include "player/AssetEnum.h"
#include "player/reward/Reward2.h"

namespace Player {

// The display kind of an asset: the hundreds of its id.
enum class ClientAssetType {
  None = 0,
  Coin = 1,
  Live = 2,
  LiveTime = 3,
  Star = 4,
  Prop = 5,
  PreProp = 6,
  PropTime = 7,
  PrePropTime = 8,
  RewardBox = 9
};

// One item of a reward as it is shown.
struct CommonRewardItemData {
  int AssetId = 0;
  int Num = 0;  // minutes of a timed asset
  Player::AssetEnum AssetEnum{};
  ClientAssetType Type{};

  CommonRewardItemData(int id, int num) { Reset(id, num); }
  explicit CommonRewardItemData(const Asset2& asset) { Reset(asset.AssetId, asset.Value); }

  void Reset(int id, int num);

  bool NeedShowTime() const { return IsTimeAsset(); }
  bool IsTimeAsset() const;
  bool IsProp() const {
    return IsNormalProp() || Type == ClientAssetType::PropTime || Type == ClientAssetType::PrePropTime;
  }
  bool IsNormalProp() const { return Type == ClientAssetType::Prop || Type == ClientAssetType::PreProp; }
  bool IsExtraSpaceProp() const { return IsExtraSpace(AssetEnum); }
};

}  // namespace Player
