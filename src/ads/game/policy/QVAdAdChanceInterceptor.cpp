/*
 * Decides whether an advert is held back at a given chance; true means that it is. The chance's
 * own switch comes first, then offers of an asset must pass the start level, the remaining chances
 * and, for extra space, the state of the level.
 */
#include "ads/game/policy/QVAdAdChanceInterceptor.h"

#include "ads/game/policy/TileAdChance.h"
#include "ads/game/policy/TileAdUtil.h"
#include "game/core/GameManager.h"
#include "game/core/level/LevelManager.h"
#include "game/core/service/ExpansionBagService.h"
#include "game/core/service/IPropViewService.h"
#include "player/Ferrule.h"
#include "player/config/ClientConfig.h"
#include "player/reward/AssetHelper.h"
#include "player/reward/UnlimitedAssetManager.h"

namespace Ads {

using Player::AssetEnum;
using Player::AssetHelper;
using Player::ClientConfig;

bool QVAdAdChanceInterceptor::OnAdShowInterceptor(AdType type, const std::string& chance) {
  // An empty chance, a missing row or any value but 1 holds back every type.
  if (chance.empty() || ClientConfig::GameIntValue(chance, 0) != 1) return true;
  // Adverts that give no asset need only the switch.
  if (type != AdType::Reward || TileAdChance::AssetOf(chance) == AssetEnum::none) return false;
  return IsLocked(chance) || TileAdUtil::NoChance(chance) ||
         (chance == TileAdChance::RewardRetryExtraSpace && !CanOfferExtraSpace());
}

bool QVAdAdChanceInterceptor::IsLocked(const std::string& chance) {
  int level = Player::Ferrule::RootAttr().level.current_level;
  // With a start level of 10, a current level of 10 becomes 9 and stays locked, while 11 becomes
  // 10 and opens.
  if (chance == TileAdChance::RewardMoreLevelCoin) --level;  // it rewards the level before, which has just been won
  if (level < ClientConfig::GameIntValue(chance + "_start_level", 0)) return true;
  return chance == TileAdChance::RewardBuyAdBagSpring &&
         level < AssetHelper::GetUnlockLevel(static_cast<int>(AssetEnum::bag_spring_ad));
}

// Help for a level that was lost before, as long as the player has no extra space anyway.
bool QVAdAdChanceInterceptor::CanOfferExtraSpace() {
  const AssetEnum unlimited = Player::UnlimitedAssetManager::GetUnlimitedAsset(AssetEnum::extra_space);
  // The comparison with none comes before the question for the remaining time, so no time is asked
  // for an asset that does not exist.
  return GameCore::LevelManager::Instance().GetPlayCount() >= 2 && GameCore::ExpansionBagService::IsSwitchOpen() &&
         GameCore::GameManager::GetViewService<GameCore::IPropViewService>().IsUnlock(AssetEnum::extra_space) &&
         unlimited != AssetEnum::none && AssetHelper::GetUnlimitedAssetRemainingTime(static_cast<int>(unlimited)) <= 0;
}

}  // namespace Ads
