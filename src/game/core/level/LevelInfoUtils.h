#pragma once

#include <string>

#include "game/core/level/LevelInfo.h"

namespace GameCore {

class LevelInfoUtils {
 public:
  // One part by hand, for debug panels and the automatic player.
  static LevelPartInfo CreateLevelManually(const std::string& templateId, int tileTypeCount, int randomSeed,
                                           int towerLucky, int tileTypeCountB);
};

}  // namespace GameCore
