#pragma once

#include "framework/data/attributes/AttrNode.h"
#include "framework/data/attributes/Leaf.h"

namespace Player {

enum class LevelState { NotPlayYet = 0, Playing = 1, LevelFailed = 2 };

// The level that the player has reached, and what is kept while levels are played.
class LevelAttr : public Framework::AttrNode {
 public:
  using AttrNode::AttrNode;

  Framework::Leaf<LevelState> state{this, "state", 1};
  // The next level to play.
  Framework::Leaf<int32_t> current_level{this, "current_level", 2, {.Default = 1, .Range = Framework::AttrRange(1)}};
  // Coins that the last offer to go on with a full bar has cost.
  Framework::Leaf<int32_t> recover_price{this, "recover_price", 3};
  // Level to the sum of what the player's actions in it have cost.
  Framework::Leaf<Engine::OrderedMap<int32_t, int32_t>> per_level_cost{this, "per_level_cost", 4};
  // Levels won in a row at the first try.
  Framework::Leaf<int32_t> continue_win_count{
      this, "continue_win_count", 5, {.Range = Framework::AttrRange(0, MaxContinueWinCount)}};
  Framework::Leaf<int32_t> level_pass_award_reward_count{this, "level_pass_award_reward_count", 6};

  // Not stored: the coins of the level just passed, and whether going on with a full bar is free in early levels.
  Framework::Leaf<int32_t> level_Pass_reward_coin{this, "level_Pass_reward_coin", 0};
  Framework::Leaf<bool> is_free_recover{this, "is_free_recover", 0};

  static double MaxContinueWinCount();
};

}  // namespace Player
