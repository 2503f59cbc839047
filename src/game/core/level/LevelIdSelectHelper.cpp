/*
 * Picks the board ids of a list row: the row's own, or for a DDA row one of its alternatives, by
 * comparing the average cost of recent exam levels with the row's thresholds. Nothing is stored,
 * so the answer can change as the costs do.
 */
#include "game/core/level/LevelIdSelectHelper.h"

#include <algorithm>

#include "engine/base/Invariant.h"
#include "game/core/level/FeatureValueHelper.h"
#include "player/config/ConfigLevelListRawMeta.h"

namespace GameCore {

LevelIdInfo LevelIdSelectHelper::GetLevelIdInfo(const LevelTables& tables, const LevelTables::ListRow* row) {
  if (!row) return {};
  if (row->Dda == Player::DDAType::DDA) return GetDDALevelIdFromRow(tables, *row);
  return {row->LevelId, 0};
}

LevelIdInfo LevelIdSelectHelper::GetDDALevelIdFromRow(const LevelTables& tables, const LevelTables::ListRow& row) {
  const int cost = FeatureValueHelper::GetLastNExamLevelCostInfo(tables).AverageCost;
  const auto thresholds = GetMatrix(row);
  // With thresholds 10|20 a cost of 15 stops at the second, slot 2; a cost of 25 passes both, and
  // the end iterator gives slot 3. The cap keeps longer lists within the four ids.
  const auto reached = std::ranges::find_if(thresholds, [&](int threshold) { return threshold >= cost; });
  const int slot = std::min<int>(static_cast<int>(reached - thresholds.begin()) + 1, 3);
  return {GetAllLevelIds(row)[slot], slot};
}

std::vector<int> LevelIdSelectHelper::GetMatrix(const LevelTables::ListRow& row) {
  std::vector<int> thresholds;
  for (const std::string& item : Engine::Invariant::Split(row.DDAMatrix, '|')) {
    // A piece that is no number counts as 0 instead of being dropped, so later thresholds keep
    // their slots.
    thresholds.push_back(Engine::Invariant::ToInt(item).value_or(0));
  }
  return thresholds;
}

std::array<std::string, 4> LevelIdSelectHelper::GetAllLevelIds(const LevelTables::ListRow& row) {
  return {row.LevelId, row.DDALevelId1, row.DDALevelId2, row.DDALevelId3};
}

}  // namespace GameCore
