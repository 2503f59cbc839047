#pragma once

namespace GameCore {

struct RuleContext;

// Deals the tiles of the board and the stage anew over their places. By a chance that follows from the level so far, a
// tile that the bar waits for then comes to the surface.
class PropShuffleClickHandler {
 public:
  static constexpr const char* ShuffleUseTimesKey = "PropShuffleClickHandler_ShuffleUseTimesKey";

  static void DoHandle(RuleContext& context);
};

}  // namespace GameCore
