#pragma once

#include "framework/data/attributes/AttrNode.h"
#include "framework/data/attributes/Leaf.h"

namespace Player {

// What the player owns besides coins and lives. The keys are numbers of AssetEnum.
class AssetAttr : public Framework::AttrNode {
 public:
  using AttrNode::AttrNode;

  using Counts = Engine::OrderedMap<int32_t, int32_t>;

  Framework::Leaf<Counts> current_assets{this, "current_assets", 1};
  // Of timed assets: seconds since 1970 UTC.
  Framework::Leaf<Engine::OrderedMap<int32_t, int64_t>> end_timestamps{this, "end_timestamps", 2};
  Framework::Leaf<std::string> boosters{this, "boosters", 3};  // chosen last before a level: "601_1,602_1"
  // How often something was had for watching an advertisement today.
  Framework::Leaf<Counts> reward_ad_buy_times_dict{
      this, "reward_ad_buy_times_dict", 4, {.ResetPeriod = 1, .OnReset = ResetAdTimes}};

 private:
  static void ResetAdTimes(Framework::Leaf<Counts>& times);
};

}  // namespace Player
