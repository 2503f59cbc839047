#pragma once

#include "framework/data/attributes/AttrNode.h"
#include "framework/data/attributes/Leaf.h"
#include "player/events/records/ActivityRecord.h"

namespace Player {

// What the live events remember.
class ActivityAttr : public Framework::AttrNode {
 public:
  using AttrNode::AttrNode;

  // Number of the ActivityType to the event's record.
  Framework::Leaf<Engine::OrderedMap<int32_t, std::shared_ptr<ActivityRecord>>> activity_records{this,
                                                                                                 "activity_records", 1};
};

}  // namespace Player
