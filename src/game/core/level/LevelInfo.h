#pragma once

#include <vector>

#include "player/config/ConfigLevelRawMeta.h"
#include "player/config/LevelKinds.h"

namespace GameCore {

// One part of a level: a board and which of its variants.
struct LevelPartInfo {
  Player::ConfigLevelRawMeta PartRawMeta;
  int DupIndex = 0;  // 0 to 9
};

// A level to play.
struct LevelInfo {
  Player::LevelType LevelType = Player::LevelType::Normal;
  std::vector<LevelPartInfo> PartInfos;
  Player::DDAType DDAType = Player::DDAType::Normal;
  int DDALevelId = 0;  // which alternative the player's effort chose; 0 the row's own
  int LevelCoin = 0;
  int LevelMultiple = 1;
  bool IsTrial = false;  // of a level tool: who plays on plays it again, not the level that comes next
};

}  // namespace GameCore
