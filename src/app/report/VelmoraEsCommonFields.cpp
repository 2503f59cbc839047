/*
 * Gathers level, purchases, coins, lives and group into one object, read afresh at each call so
 * that an event shows the state at that moment.
 */
#include "app/report/VelmoraEsCommonFields.h"

#include "app/report/UserGroupName.h"
#include "game/core/level/LevelManager.h"
#include "player/Ferrule.h"

namespace App {

Engine::Value::Object VelmoraEsCommonFields::EsCommonFields() {
  const auto& player = Player::Ferrule::RootAttr();
  const GameCore::LevelManager& levels = GameCore::LevelManager::Instance();
  // Unlimited lives go out as -1, which keeps them apart from a player who has 0 left.
  const bool isUnlimited = player.life.state.Get() == Player::LifeState::Unlimited;
  return {{"user_level_index", levels.GetCurrentLevelIndex()},
          {"user_iap_ltv", player.iap.iap_ltv.Get()},
          {"user_coin", player.currency.current_coin.Get()},
          {"user_life", isUnlimited ? -1 : player.life.current_life.Get()},
          {"user_iap_count", Player::Request::GetHistoryUserIapCount()},
          {"user_avg_cost", levels.GetUserAvgCost()},
          {"user_group_tag", UserGroupName()}};
}

}  // namespace App
