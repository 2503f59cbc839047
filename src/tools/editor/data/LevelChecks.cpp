#include "tools/editor/data/LevelChecks.h"

#include <algorithm>
#include <map>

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

bool WaitsForOthers(const TileData& tile) {
  return tile.IsBlockerTile() && tile.GetModel().MatchCondition.MatchType == GameCore::MatchType::Conditional;
}

// How many tiles of that id all blockers use up. One with statuses needs them anew for each.
int CountNeeded(const LevelEditorData& board, int keyId) {
  int count = 0;
  for (const TileData* tile : board.TileDatas) {
    const GameCore::ConditionTile* key = tile->GetModel().MatchCondition.GetConditionTile();
    if (!WaitsForOthers(*tile) || !key || key->TileId != keyId) continue;
    count += key->TileCount * std::max(1, static_cast<int>(tile->GetModel().StatusList.size()));
  }
  return count;
}

// Pictures of their own, and blockers that go into the bar, are matched with their like alone.
bool ComeInThrees(const LevelEditorData& board) {
  std::map<int, int> counts;
  for (const TileData* tile : board.TileDatas) {
    const bool isMatched = tile->IsBlockerTile()
                               ? tile->GetModel().MatchCondition.MatchType == GameCore::MatchType::Normal
                               : Ids::IsNormalType(tile->GetTileId());
    if (isMatched) ++counts[tile->GetTileId()];
  }
  return std::ranges::all_of(counts, [](const auto& entry) { return entry.second % 3 == 0; });
}

// Blockers that wait for others need exactly as many of them.
std::string FindFaultOfCondition(const LevelEditorData& board, const TileData& tile) {
  if (!WaitsForOthers(tile)) return "";
  const GameCore::ConditionTile* key = tile.GetModel().MatchCondition.GetConditionTile();
  if (!key) return "条件为空";
  const int keyCount = Ids::IsBlockerType(key->TileId) ? CountOf(board, key->TileId) : 0;
  return keyCount == CountNeeded(board, key->TileId) ? "" : "条件消除的 Blocker 与其对应的 key 数量不相同";
}

}  // namespace

std::string LevelChecks::FindFaults(const LevelEditorData& board) {
  std::string faults;
  if (Count(board, Ids::IsNormalType) % 3 != 0) faults += "普通 Tile 不是 3 的倍数\n";
  if (CountOf(board, Ids::RandomIdA) % 3 != 0) faults += "RandomA Tile 不是 3 的倍数\n";
  if (CountOf(board, Ids::RandomIdB) % 3 != 0) faults += "RandomB Tile 不是 3 的倍数\n";
  for (const TileData* tile : board.TileDatas) faults += FindFaultOfCondition(board, *tile);
  return faults.empty() && !ComeInThrees(board) ? "同种 Tile 不是 3 的倍数\n" : faults;
}

}  // namespace Tools
