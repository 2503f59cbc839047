#pragma once

#include "framework/data/attributes/AttrNode.h"
#include "framework/data/attributes/Leaf.h"

namespace Player {

// The coins. Whoever spends more than there are fails.
class CurrencyAttr : public Framework::AttrNode {
 public:
  using AttrNode::AttrNode;

  Framework::Leaf<int32_t> current_coin{this, "current_coin", 1, {.Range = Framework::AttrRange(0)}};
};

}  // namespace Player
