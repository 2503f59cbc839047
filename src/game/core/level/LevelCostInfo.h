#pragma once

namespace GameCore {

// What the player spent in the latest exam levels.
struct LevelCostInfo {
  int Levels = 0;      // to be looked at
  int ExamLevels = 0;  // found among them
  int AverageCost = 0;
  int SumCost = 0;
};

}  // namespace GameCore
