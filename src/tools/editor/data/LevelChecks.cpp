/*
 * Collects the faults of a template as text for the user. It builds a TileBalance from the board,
 * checks the totals of normal and random tiles, then names the stuck kinds, and last tests each
 * blocker with a condition. Checks don't stop at the first fault, so one run reports them all.
 */
#include "tools/editor/data/LevelChecks.h"

#include <algorithm>

#include "engine/base/Invariant.h"
#include "game/core/board/LevelSaveData.h"
#include "game/core/board/TileBalance.h"
#include "game/core/catalogue/TileModel.h"
#include "tools/editor/document/LevelEditorData.h"

using GameCore::TileBalance;
using GameCore::TileData;
namespace Ids = GameCore::TileTypeValues;

namespace Tools {

namespace {

// The type is tested first, so the match condition is read for blockers only.
bool WaitsForOthers(const TileData& tile) {
  return tile.IsBlockerTile() && tile.GetModel().MatchCondition.MatchType == GameCore::MatchType::Conditional;
}

// Placeholders have a line of their own.
std::string NameStuckKinds(const TileBalance& tiles) {
  std::vector<std::string> names;
  for (const GameCore::TileModel* kind : tiles.FindStuck()) {
    // Ids of 0 or below are left out of the names.
    if (kind->TileId > 0) names.push_back(kind->Des);
  }
  return names.empty() ? "" : "无法消除：" + Engine::Invariant::Join(names, ", ") + "\n";
}

// Blockers that wait for others need exactly as many of them.
std::string FindFaultOfCondition(const TileBalance& tiles, const TileData& tile) {
  if (!WaitsForOthers(tile)) return "";
  const GameCore::ConditionTile* key = tile.GetModel().MatchCondition.GetConditionTile();
  if (!key) return "条件为空";
  // A key that is no blocker counts as 0, whatever the board holds.
  const int keyCount = Ids::IsBlockerType(key->TileId) ? tiles.CountOf(key->TileId) : 0;
  // Too many is a fault as well as too few: 3 keys where 2 are needed fail.
  return keyCount == tiles.CountNeeded(key->TileId) ? "" : "条件消除的 Blocker 与其对应的 key 数量不相同";
}

}  // namespace

std::string LevelChecks::FindFaults(const LevelEditorData& board) {
  const TileBalance tiles{GameCore::LevelSaveData(board)};
  std::string faults;
  // A total over all normal kinds: 4 of one and 5 of another make 9 and pass here.
  if (std::ranges::count_if(board.TileDatas, &TileData::IsNormalTile) % 3 != 0) faults += "普通 Tile 不是 3 的倍数\n";
  if (tiles.CountOf(Ids::RandomIdA) % 3 != 0) faults += "RandomA Tile 不是 3 的倍数\n";
  if (tiles.CountOf(Ids::RandomIdB) % 3 != 0) faults += "RandomB Tile 不是 3 的倍数\n";
  faults += NameStuckKinds(tiles);
  for (const TileData* tile : board.TileDatas) faults += FindFaultOfCondition(tiles, *tile);
  return faults;
}

}  // namespace Tools
