#pragma once

#include "game/core/level/LevelTables.h"

namespace GameCore {

// Chooses which of a board's ten variants is played.
class DupSelectHelper {
 public:
  static int GetDupParaIndex(const LevelTables& tables, const LevelTables::Level& level);
  // Each new attempt takes the next variant.
  static int GetDupParaIndexRandomType0(const LevelTables& tables, const LevelTables::Level& level);
};

}  // namespace GameCore
