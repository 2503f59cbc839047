#pragma once

#include "framework/data/attributes/AttrNode.h"
#include "framework/data/attributes/Leaf.h"

namespace Player {

// How far the story is.
class StoryAttr : public Framework::AttrNode {
 public:
  using AttrNode::AttrNode;

  Framework::Leaf<std::string> progress{this, "progress", 1};  // JSON, written by the story
  Framework::Leaf<std::string> reward{this, "reward", 2};      // of finished scenes, until the home page has paid it
};

}  // namespace Player
