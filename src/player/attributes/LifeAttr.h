#pragma once

#include "framework/data/attributes/AttrNode.h"
#include "framework/data/attributes/Leaf.h"

namespace Player {

enum class LifeState { Full = 0, NotFull = 1, Unlimited = 2 };

// The lives and how they come back. Moments are seconds since 1970 UTC.
class LifeAttr : public Framework::AttrNode {
 public:
  using AttrNode::AttrNode;

  Framework::Leaf<LifeState> state{this, "state", 1};
  Framework::Leaf<int32_t> current_life{this, "current_life", 2};  // may exceed the most until the next look
  Framework::Leaf<int64_t> recover_start_timestamp{this, "recover_start_timestamp", 3};  // 0: no life comes back
  Framework::Leaf<int32_t> next_autorefill_waiting_second{this, "next_autorefill_waiting_second", 4};
  Framework::Leaf<int64_t> unlimited_end_timestamp{this, "unlimited_end_timestamp", 5};
  Framework::Leaf<int32_t> fullfill_waiting_second{this, "fullfill_waiting_second", 6};
};

}  // namespace Player
