/*
 * Works out the streak's step and prize from the player's data and the settings at each call.
 * Switch decides whether GetProgress counts at all, GetPrizeString picks the text for that step,
 * and GetReward parses it.
 */
#include "home/boosters/WinningStreakManager.h"

#include <algorithm>

#include "foundation/log/LogManager.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/config/ClientConfig.h"
#include "player/reward/RewardHelper.h"

using Player::Ferrule;

namespace Home {

bool WinningStreakManager::Switch() const {
  return Ferrule::RootAttr().level.current_level >= Player::Request::GetContinuesWinStartLevel();
}

std::pair<int, int> WinningStreakManager::GetProgress() const {
  if (!Switch()) return {0, 0};
  return {std::min<int>(Ferrule::RootAttr().level.continue_win_count, MaxWinningStreak), MaxWinningStreak};
}

std::string WinningStreakManager::GetPrizeString() const {
  // A negative count would turn into a huge index as size_t, so it is raised to 0 first.
  const auto step = static_cast<size_t>(std::max(GetProgress().first, 0));
  const auto prizes =
      Player::ClientConfig::GameStringArrayValue("win_on_first_try_reward", {"602_1", "603_1", "602_2;603_1"});
  if (step == 0 || prizes.empty()) return "";
  // Steps count from 1, so step 2 takes prizes[1]. When the setting lists fewer prizes than steps,
  // the last one repeats: step 3 of two prizes also gives prizes[1].
  return prizes[std::min(step, prizes.size()) - 1];
}

// A mistake in the setting must not keep the player from the level.
std::optional<Player::Reward2> WinningStreakManager::GetReward() const {
  std::optional<Player::Reward2> reward;
  const std::string prize = GetPrizeString();
  if (prize.empty()) return reward;
  // The result is assigned only once parsing has succeeded, so a failure leaves it empty.
  Foundation::LogManager::Guard("win_on_first_try_reward is no reward: " + prize, "WinningStreak",
                                Foundation::FatalLevel::P2, [&] { reward = Player::RewardHelper::ParseReward(prize); });
  return reward;
}

}  // namespace Home
