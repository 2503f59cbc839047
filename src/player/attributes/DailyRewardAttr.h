#pragma once

#include "framework/data/attributes/AttrNode.h"
#include "framework/data/attributes/Leaf.h"

namespace Player {

// The reward of the day.
class DailyRewardAttr : public Framework::AttrNode {
 public:
  using AttrNode::AttrNode;

  Framework::Leaf<bool> claimed{this, "claimed", 1, {.ResetPeriod = 1}};
};

}  // namespace Player
