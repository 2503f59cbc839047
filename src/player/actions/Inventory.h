#pragma once

#include <string>

#include "player/AssetEnum.h"
#include "player/reward/Reward2.h"

namespace Player {

// Steps of named actions that put assets into the player's inventory and take them out. They fail by throwing.
class Inventory {
 public:
  // Counted assets only.
  static void AddAsset(const Asset2& asset);
  static void AddCoins(int count);
  // Takes counted assets out; a timed one starts running, or runs longer.
  static void UseAsset(const Asset2& asset);

  static void AddReward(const Reward2& reward);
  // Throws when granting and reporting the reward would fail, without granting anything.
  static void CheckReward(const Reward2& reward);
  static void ReportAddReward(const Reward2& reward, const std::string& source, int rewardId = -1);
  static void AddRewardAndReport(const std::string& rewardText, const std::string& source);

  // One more of the asset for watching an advertisement, of which there are only so many a day.
  static void CountRewardedAd(AssetEnum asset);
};

}  // namespace Player
