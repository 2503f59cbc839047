/*
 * Derives an item's display kind from its asset id and tells which kinds are measured in time.
 */
#include "player/reward/CommonRewardItemData.h"

namespace Player {

void CommonRewardItemData::Reset(int id, int num) {
  AssetId = id;
  Num = num;
  AssetEnum = static_cast<Player::AssetEnum>(id);
  // Integer division drops the last two digits: 512 becomes 5, which is Prop.
  Type = static_cast<ClientAssetType>(id / 100);
}

bool CommonRewardItemData::IsTimeAsset() const {
  return Type == ClientAssetType::LiveTime || Type == ClientAssetType::PropTime || Type == ClientAssetType::PrePropTime;
}

}  // namespace Player
