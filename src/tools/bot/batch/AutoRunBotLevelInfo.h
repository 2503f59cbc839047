#pragma once

#include <string>

namespace Tools {

// One variant that a batch plays.
struct AutoRunBotLevelInfo {
  std::string TemplateId;
  int TileTypeCount = 0;
  int RandomSeed = 0;
  int TowerLucky = 0;
  int TileTypeCountB = 0;
  int ExpandOneInBag = 0;
  int PlayTimes = 0;
};

}  // namespace Tools
