#include "player/reward/CommonRewardItemData.h"

namespace Player {

void CommonRewardItemData::Reset(int id, int num) {
  AssetId = id;
  Num = num;
  AssetEnum = static_cast<Player::AssetEnum>(id);
  Type = static_cast<ClientAssetType>(id / 100);
}

bool CommonRewardItemData::IsTimeAsset() const {
  return Type == ClientAssetType::LiveTime || Type == ClientAssetType::PropTime || Type == ClientAssetType::PrePropTime;
}

bool CommonRewardItemData::IsExtraSpaceProp() const {
  switch (AssetEnum) {
    case Player::AssetEnum::extra_space:
    case Player::AssetEnum::extra_space_booster:
    case Player::AssetEnum::unlimited_extra_space:
    case Player::AssetEnum::unlimited_extra_space_booster: return true;
    default: return false;
  }
}

}  // namespace Player
