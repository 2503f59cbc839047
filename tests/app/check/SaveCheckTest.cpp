/*
 * Feeds a small tree of attributes to SaveCheck and expects a single complaint: Current and Spent
 * both claim number 1, and the later one is named first. Shown and Counted share 0 without a
 * complaint.
 */
#include <gmock/gmock.h>

#include "app/check/SaveCheck.h"
#include "framework/data/attributes/RootAttr.h"

namespace {

using namespace Framework;

class Coins : public AttrNode {
 public:
  using AttrNode::AttrNode;
  Leaf<int32_t> Current{this, "current", 1};
  Leaf<int32_t> Shown{this, "shown", 0}, Counted{this, "counted", 0};  // neither is saved
  Leaf<int32_t> Spent{this, "spent", 1};
};

class Tree : public RootAttr {
 public:
  Tree() : RootAttr(10000) {}
  ::Coins Coins{this, "coins", 1};
};

TEST(SaveCheckTest, ListsValuesThatShareANumber) {
  EXPECT_THAT(App::SaveCheck::Run(Tree()), testing::ElementsAre("coins.spent: current has its number 1"));
}

}  // namespace
