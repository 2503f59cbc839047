#pragma once

#include <string>

namespace Ads {

// What the collection server hears of the offers to watch an advert.
class TileAdLog {
 public:
  static void RewardAdEntranceShow(const std::string& chance);
  static void ReportRewardPageShowSuccess(const std::string& chance);
  static void ReportRewardPageShowFail(const std::string& chance);  // says nothing when there is no reason

  // Why a page offers no advert: reasons joined by "|".
  static std::string GetRewardChanceFailReason(const std::string& chance);
};

}  // namespace Ads
