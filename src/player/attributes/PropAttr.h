/*
 * Holds eight counts of props, each with a name and number of its own and a range that starts at 0
 * and has no upper bound given.
 */
#pragma once

#include "framework/data/attributes/AttrNode.h"
#include "framework/data/attributes/Leaf.h"

namespace Player {

// Where the first versions of the game kept the props; the inventory took them over.
class PropAttr : public Framework::AttrNode {
 public:
  using AttrNode::AttrNode;

  // The number, here 1, must stay unique within the node; the other groups in RootAttr can use the
  // same one, as each node counts for itself.
  Framework::Leaf<int32_t> add_skill_count{this, "add_skill_count", 1, {.Range = Framework::AttrRange(0)}};
  Framework::Leaf<int32_t> undo_count{this, "undo_count", 2, {.Range = Framework::AttrRange(0)}};
  Framework::Leaf<int32_t> magneto_count{this, "magneto_count", 3, {.Range = Framework::AttrRange(0)}};
  Framework::Leaf<int32_t> storm_count{this, "storm_count", 4, {.Range = Framework::AttrRange(0)}};
  Framework::Leaf<int32_t> spring_count{this, "spring_count", 5, {.Range = Framework::AttrRange(0)}};
  Framework::Leaf<int32_t> propeller_count{this, "propeller_count", 6, {.Range = Framework::AttrRange(0)}};
  Framework::Leaf<int32_t> bagspring_count{this, "bagspring_count", 7, {.Range = Framework::AttrRange(0)}};
  Framework::Leaf<int32_t> bagexpensionone_count{this, "bagexpensionone_count", 8, {.Range = Framework::AttrRange(0)}};
};

}  // namespace Player
