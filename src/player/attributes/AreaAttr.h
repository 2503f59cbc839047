#pragma once

#include "framework/data/attributes/AttrNode.h"
#include "framework/data/attributes/Leaf.h"

namespace Player {

enum class AreaRewardClaimState { Nothing = 0, HasReward = 1 };

// The area of levels that the player is in, and its reward.
class AreaAttr : public Framework::AttrNode {
 public:
  using AttrNode::AttrNode;

  Framework::Leaf<int32_t> current_area{this, "current_area", 1, {.Default = 1, .Range = Framework::AttrRange(1)}};
  Framework::Leaf<int32_t> progress_target{this, "progress_target", 2};  // levels of the area
  Framework::Leaf<int32_t> progress_current{this, "progress_current", 3};
  Framework::Leaf<AreaRewardClaimState> reward_claimed_state{this, "reward_claimed_state", 4};
  // Kept for the file's sake; nothing writes them.
  Framework::Leaf<std::optional<std::string>> reward_content{this, "reward_content", 5};
  Framework::Leaf<int32_t> reward_id{this, "reward_id", 6};
};

}  // namespace Player
