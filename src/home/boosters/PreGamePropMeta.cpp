/*
 * Each answer is read anew from the player's data and nothing is cached here, so two calls can
 * differ once the unlimited time runs out.
 */
#include "home/boosters/PreGamePropMeta.h"

#include "player/Ferrule.h"
#include "player/TimeHelper.h"
#include "player/reward/AssetHelper.h"

using Player::AssetHelper;

namespace Home {

int64_t PreGamePropMeta::EndTime() const {
  return AssetHelper::GetUnlimitedAssetCutOffTime(static_cast<int>(_unLimitType));
}
int PreGamePropMeta::CountDownTime() const { return Player::TimeHelper::SecondsUntil(EndTime()); }

int PreGamePropMeta::UnlockLevel() const { return AssetHelper::GetUnlockLevel(static_cast<int>(_type)); }

bool PreGamePropMeta::IsUnlock() const { return Player::Ferrule::RootAttr().level.current_level >= UnlockLevel(); }

// Counts the limited form alone, so it can be 0 while the booster is usable without limit.
int PreGamePropMeta::GetPropNumber() const { return AssetHelper::GetPropLeftCount(static_cast<int>(_type)); }

}  // namespace Home
