#pragma once

#include <string_view>

#include "game/core/level/LevelCostInfo.h"

namespace GameCore {

class LevelTables;

// Figures about the player's effort.
class FeatureValueHelper {
 public:
  // Walks back from the current level. Exam levels without a recorded cost lower the average.
  static LevelCostInfo GetLastNExamLevelCostInfo(const LevelTables& tables);
  // 0, and logged, for an unknown name.
  static float GetValue(const LevelTables& tables, std::string_view featureName);
};

}  // namespace GameCore
