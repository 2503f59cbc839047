/*
 * Decides from two config values whether the level just won is one that offers a gift.
 */
#include "game/view/popups/LevelPassBonus.h"

#include "game/core/level/ILevelSequence.h"
#include "player/config/ClientConfig.h"

namespace GameView {

using Player::ClientConfig;

bool LevelPassBonus::AwardRewardIntervalMatch() {
  const int start = ClientConfig::GameIntValue("reward_more_level_coin_start_level", 0);
  const int interval = ClientConfig::GameIntValue("reward_more_level_coin_award_interval", 0);
  const int wonLevel = GameCore::ILevelSequence::Current().GetCurrentLevelIndex() - 1;
  const int distance = wonLevel - start;
  // With start 10 and interval 3, levels 10, 13 and 16 match. An interval below 1 matches each
  // level from the start on, and is tested first so that nothing is divided by zero.
  return distance >= 0 && (interval < 1 || distance % interval == 0);
}

}  // namespace GameView
