#pragma once

#include "framework/data/attributes/AttrNode.h"
#include "framework/data/attributes/Leaf.h"
#include "player/UserGroupEnum.h"

namespace Player {

// The group that chooses the columns of the client's settings.
class UserGroupAttr : public Framework::AttrNode {
 public:
  using AttrNode::AttrNode;

  Framework::Leaf<UserGroupEnum> tag{this, "tag", 1};
};

}  // namespace Player
