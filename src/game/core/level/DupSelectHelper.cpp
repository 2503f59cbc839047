/*
 * Picks a variant index either from the level's own random choice, when RandomType is 1, or from
 * the number of plays.
 */
#include "game/core/level/DupSelectHelper.h"

#include <algorithm>

#include "player/config/ClientConfig.h"
#include "player/config/ConfigLevelRawMeta.h"

namespace GameCore {

using Player::ClientConfig;

int DupSelectHelper::GetDupParaIndex(const LevelTables& tables, const LevelTables::Level& level) {
  return level.RandomType == 1 ? level.GetRandomDupParaIndex() : GetDupParaIndexRandomType0(tables, level);
}

int DupSelectHelper::GetDupParaIndexRandomType0(const LevelTables& tables, const LevelTables::Level& level) {
  if (!ClientConfig::GameBoolValue("level_retry_change_dup", true)) return 0;
  // Stays on the last variant once the plays exceed it: with a maximum of 9, 3 plays give 3 and 12
  // give 9.
  return std::min(level.GetMaxDupParaIndex(), tables.PlayCount());
}

}  // namespace GameCore
