#pragma once

namespace GameCore {

struct RuleContext;

// Clears three equal tiles in the bar. Magic tiles stand in for missing ones; as many tiles then leave the board.
class BagMatchHelper {
 public:
  // Answers whether a triple cleared; at most one does for each call.
  static bool TryMatch3(RuleContext& context);
};

}  // namespace GameCore
