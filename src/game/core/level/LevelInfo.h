#pragma once

#include <vector>

#include "game/core/level/LevelTables.h"

namespace GameCore {

// One part of a level: a board and which of its variants.
struct LevelPartInfo {
  LevelRow PartRawMeta;
  int DupIndex = 0;  // 0 to 9
};

// A level to play.
struct LevelInfo {
  GameCore::LevelType LevelType = GameCore::LevelType::Normal;
  std::vector<LevelPartInfo> PartInfos;
  int DDAType = 0;
  int DDALevelId = 0;  // which alternative the player's effort chose; 0 the row's own
  int LevelCoin = 0;
  int LevelMultiple = 1;
};

}  // namespace GameCore
