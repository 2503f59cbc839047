#pragma once

#include "foundation/settings/QVPreferences.h"

namespace Home {

// The coins of the last won level, until the home page has counted them up. The player's tree already holds them.
class HomeViewDataPersistence {
 public:
  static int GetLevelPassRewardCoin() { return Foundation::QVPreferences::GetInt(level_Pass_reward_coin); }
  static void SetlLevelPassRewardCoin(int coin) { Foundation::QVPreferences::SetInt(level_Pass_reward_coin, coin); }

 private:
  static constexpr const char* level_Pass_reward_coin = "level_Pass_reward_coin_key";
};

}  // namespace Home
