#pragma once

#include <string>

#include "engine/base/Describe.h"

namespace Tools {

// A row of "autobot.csv": variants of a board. A range is written as "3-5", a single value as "3-3".
struct AutoRunBotLevelMeta {
  std::string TemplateId;
  std::string TileTypeRange;
  std::string RandomSeedRange;
  std::string TowerLuckyRange;
  std::string TileTypeCountBRange;
  std::string PlayTimes;       // of each variant
  std::string ExpandOneInBag;  // one more slot: 0-0, 1-1 or 0-1; without effect

  static void Describe(Engine::TypeBuilder<AutoRunBotLevelMeta>& row) {
    row.Member("TemplateId", &AutoRunBotLevelMeta::TemplateId);
    row.Member("TileTypeRange", &AutoRunBotLevelMeta::TileTypeRange);
    row.Member("RandomSeedRange", &AutoRunBotLevelMeta::RandomSeedRange);
    row.Member("TowerLuckyRange", &AutoRunBotLevelMeta::TowerLuckyRange);
    row.Member("TileTypeCountBRange", &AutoRunBotLevelMeta::TileTypeCountBRange);
    row.Member("PlayTimes", &AutoRunBotLevelMeta::PlayTimes);
    row.Member("ExpandOneInBag", &AutoRunBotLevelMeta::ExpandOneInBag);
  }
};

}  // namespace Tools
