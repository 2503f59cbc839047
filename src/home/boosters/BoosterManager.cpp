/*
 * Turns the boosters chosen before the level and those of the winning streak into tiles on the
 * board. Both are gathered as rewards, booked as used by the reporter, and then handed to the
 * game's reward handler, whose records go back to the caller.
 */
#include "home/boosters/BoosterManager.h"

#include "game/core/GameManager.h"
#include "game/core/booster/BoosterRewardHandler.h"
#include "home/boosters/PreGamePopupManager.h"
#include "home/boosters/WinningStreakManager.h"
#include "player/config/ClientConfig.h"

using GameCore::AreaEnum;
using Player::Reward2;

namespace Home {

GameCore::ActionList BoosterManager::DoIssueRewards() {
  // The configuration picks the target: 0, also the default, means the core area, and other values
  // the stage area.
  const bool isOnStage = Player::ClientConfig::GameIntValue("booster_tile_placement", 0) != 0;
  const Reward2 preGame = GetPreGameReward();
  const std::optional<Reward2> winning = GetWinningStreakReward();
  std::vector<Reward2> rewards{preGame};
  if (winning) rewards.push_back(*winning);
  // Both rewards are read before this call uses the boosters up, so the tiles match what was
  // booked.
  _reporter.UseAndReport(preGame, winning);
  auto& tiles = GameCore::GameManager::Instance().BoosterRewardHandler();
  return tiles.DoIssueTileRewards(rewards, isOnStage ? AreaEnum::StageArea : AreaEnum::CoreArea);
}

std::optional<Reward2> BoosterManager::GetWinningStreakReward() const {
  return WinningStreakManager::Instance().GetReward();
}

Reward2 BoosterManager::GetPreGameReward() const {
  // With nothing chosen the content stays empty, yet the reward is still passed on as the first of
  // the list.
  Reward2 reward{.Type = Player::RewardType::Single, .Head = {}, .Content = {}};
  for (const PreGamePropMeta& booster : PreGamePopupManager::Instance().GetPreGamePropMetas()) {
    if (!booster.IsSelected()) continue;
    reward.Content.push_back({.AssetId = static_cast<int>(booster.Chosen()), .Value = 1});
  }
  return reward;
}

}  // namespace Home
