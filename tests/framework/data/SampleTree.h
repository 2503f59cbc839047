/*
 * Gives tests a data tree with two branches, whose leaves cover plain, bounded, optional, enum,
 * map, list and periodically reset values. Each node passes `this` to its members, which attach to
 * it with a name and a number, so the tree is complete once the root is constructed.
 */
#pragma once

#include "framework/data/attributes/RootAttr.h"

// A small player's tree with every kind of leaf.
namespace Sample {

using namespace Framework;

struct Purchase {
  std::string Product;
  float Price = 0;

  // The form gets both fields by reference under fixed numbers, so one visit can serve to read
  // them or to fill them.
  template <class Form>
  void StoredForm(Form& form) {
    form(1, Product);
    form(2, Price);
  }
};

inline int32_t BestStreak = 5;  // a limit that may change while the game runs

enum class Mood { Calm, Wild };

class Coins : public AttrNode {
 public:
  using AttrNode::AttrNode;
  Leaf<int32_t> Current{this, "current", 1, {.Default = 10, .Range = AttrRange(0)}};
  // The upper bound is a callable, not a number, so it can follow BestStreak; with the initial 5
  // the range is 0 to 5.
  Leaf<int32_t> Streak{this, "streak", 2, {.Range = AttrRange(0, [] { return static_cast<double>(BestStreak); })}};
  Leaf<int32_t> Shown{this, "shown", 0};
  Leaf<float> Spent{this, "spent", 4};
  Leaf<Mood> Feeling{this, "feeling", 5};
  Leaf<std::optional<std::string>> Note{this, "note", 6};
};

class Things : public AttrNode {
 public:
  using AttrNode::AttrNode;
  Leaf<Engine::OrderedMap<int32_t, int32_t>> Owned{this, "owned", 1};
  Leaf<Engine::OrderedMap<std::string, std::vector<std::string>>> Times{this, "times", 2};
  Leaf<std::vector<Purchase>> Purchases{this, "purchases", 3};
  Leaf<bool> Claimed{this, "claimed", 4, {.ResetPeriod = 1}};
};

class Root : public RootAttr {
 public:
  Root() : RootAttr(10000) {}
  Sample::Coins Coins{this, "coins", 1};
  Sample::Things Things{this, "things", 2};
};

}  // namespace Sample
