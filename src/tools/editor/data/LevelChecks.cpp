#include "tools/editor/data/LevelChecks.h"

#include <algorithm>

#include "game/core/catalogue/TileModel.h"
#include "tools/editor/document/LevelEditorData.h"

using GameCore::TileData;
namespace Ids = GameCore::TileTypeValues;

namespace Tools {

namespace {

template <class Accept>
int Count(const LevelEditorData& board, Accept accept) {
  return static_cast<int>(std::count_if(board.TileDatas.begin(), board.TileDatas.end(),
                                        [&](const TileData* tile) { return accept(tile->GetTileId()); }));
}

int CountOf(const LevelEditorData& board, int tileId) {
  return Count(board, [tileId](int id) { return id == tileId; });
}

// A blocker that waits for others needs exactly as many of them.
std::string FindFaultOfCondition(const LevelEditorData& board, const TileData& tile) {
  const GameCore::MatchCondition& condition = tile.GetModel().MatchCondition;
  if (!tile.IsBlockerTile() || condition.MatchType != GameCore::MatchType::Conditional) return "";
  const GameCore::ConditionTile* key = condition.GetConditionTile();
  if (!key) return "条件为空";
  const int keyCount = Ids::IsBlockerType(key->TileId) ? CountOf(board, key->TileId) : 0;
  return keyCount == key->TileCount ? "" : "条件消除的 Blocker 与其对应的 key 数量不相同";
}

}  // namespace

std::string LevelChecks::FindFaults(const LevelEditorData& board) {
  std::string faults;
  if (Count(board, Ids::IsNormalType) % 3 != 0) faults += "普通 Tile 不是 3 的倍数\n";
  if (CountOf(board, Ids::RandomIdA) % 3 != 0) faults += "RandomA Tile 不是 3 的倍数\n";
  if (CountOf(board, Ids::RandomIdB) % 3 != 0) faults += "RandomB Tile 不是 3 的倍数\n";
  for (const TileData* tile : board.TileDatas) faults += FindFaultOfCondition(board, *tile);
  return faults;
}

}  // namespace Tools
