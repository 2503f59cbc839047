#pragma once

#include <array>
#include <string>
#include <vector>

#include "game/core/level/LevelTables.h"

namespace GameCore {

// The boards of a level, ids joined by "|", and which of the row's alternatives they are; 0 for its own.
struct LevelIdInfo {
  std::string LevelId;
  int DDALevelId = 0;
};

// Chooses the boards of a level by the player's recent effort.
class LevelIdSelectHelper {
 public:
  static LevelIdInfo GetLevelIdInfo(const LevelTables& tables, const LevelTables::ListRow* row);
  static LevelIdInfo GetDDALevelIdFromRow(const LevelTables& tables, const LevelTables::ListRow& row);
  static std::vector<int> GetMatrix(const LevelTables::ListRow& row);
  static std::array<std::string, 4> GetAllLevelIds(const LevelTables::ListRow& row);
};

}  // namespace GameCore
