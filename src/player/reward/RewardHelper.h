#pragma once

#include <string>
#include <string_view>

#include "player/reward/Reward2.h"

namespace Player {

// Rewards to and from their texts: 100_50 (fifty coins), 501_1;502_2, 900|100_50;501_1 (in the box 900).
// Every text that is no reward, or names an asset that the asset table lacks, throws.
class RewardHelper {
 public:
  static Reward2 ParseReward(std::string_view text);
  static RewardType GuessRewardTypeByStr(std::string_view text);
  static Reward2 ParseBoxRewardByStr(std::string_view text);
  static Reward2 ParseSingleAndMultiRewardByStr(std::string_view text);
  static std::vector<Asset2> ParseAssetsByStr(std::string_view text);
  static std::string ConvertRewardToStr(const Reward2& reward);

  // How much of the asset the content holds; a box itself does not count.
  static int GetAssetNum(const Reward2& reward, int assetId);
  static bool IsRewardHasThisAsset(const Reward2& reward, int assetId) { return GetAssetNum(reward, assetId) > 0; }
};

}  // namespace Player
