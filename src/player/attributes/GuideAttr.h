#pragma once

#include "framework/data/attributes/AttrNode.h"
#include "framework/data/attributes/Leaf.h"

namespace Player {

// How often the beginner was shown the strong forms of two hints.
class GuideAttr : public Framework::AttrNode {
 public:
  using AttrNode::AttrNode;

  Framework::Leaf<int32_t> tile_strong_count{this, "tile_strong_count", 1};
  Framework::Leaf<int32_t> prop_strong_count{this, "prop_strong_count", 2};
};

}  // namespace Player
