/*
 * Gathers the normal tiles of board, stage and bag, settles on one tile id and returns all tiles
 * of that id. The list is not cut to a group; the caller takes as many as it needs. The two
 * methods differ in how the id is found and in which place is gathered first, which decides ties
 * in the stable sort.
 */
#include "game/core/skill/BombTargets.h"

#include <algorithm>

#include "game/core/board/LevelPlayData.h"
#include "game/core/rule/RuleContext.h"
#include "game/core/service/IBagDataService.h"
#include "game/core/service/IStageDataService.h"
#include "game/core/service/ITileDataService.h"

namespace GameCore {

namespace {

void AppendNormal(TileList& list, const TileList& tiles) {
  std::copy_if(tiles.begin(), tiles.end(), std::back_inserter(list),
               [](const TileData* tile) { return tile->IsNormalTile(); });
}

void AppendBoardAndStage(TileList& list, const RuleContext& context) {
  AppendNormal(list, context.Tile.GetLevelPlayData().TileDatas);
  for (const TileList& column : context.Stage.GetStagingTiles()) AppendNormal(list, column);
}

// Uncovered ones first, then the highest.
TileList Best(TileList tiles, int tileId) {
  std::erase_if(tiles, [tileId](const TileData* tile) { return tile->GetTileId() != tileId; });
  std::stable_sort(tiles.begin(), tiles.end(), [](const TileData* a, const TileData* b) {
    // Uncovered tiles keep their gathered order; covered ones go by Z. Covered at Z 1 and 3 and
    // uncovered at 0 come out as 0, 3, 1.
    return a->HasCover != b->HasCover ? b->HasCover : a->HasCover && a->Z > b->Z;
  });
  return tiles;
}

}  // namespace

TileList BombTargets::ForBomb(const RuleContext& context) {
  TileList candidates;
  AppendBoardAndStage(candidates, context);
  AppendNormal(candidates, context.Bag.GetBagTiles());
  if (candidates.empty()) return {};

  Engine::OrderedMap<int, int> counts;
  for (const TileData* tile : candidates) {
    if (!tile->HasCover) ++counts[tile->GetTileId()];
  }
  const auto most =
      std::max_element(counts.begin(), counts.end(), [](const auto& a, const auto& b) { return a.second < b.second; });
  // Only uncovered tiles were counted. If all are covered, the first candidate's id is used.
  const int tileId = most == counts.end() ? candidates.front()->GetTileId() : most->first;
  return Best(std::move(candidates), tileId);
}

TileList BombTargets::ForBagBomb(const RuleContext& context) {
  TileList candidates;
  // The bag goes first, so without a pair the id is that of its first normal tile, if it has one.
  AppendNormal(candidates, context.Bag.GetBagTiles());
  AppendBoardAndStage(candidates, context);
  if (candidates.empty()) return {};

  int tileId = candidates.front()->GetTileId();
  for (const auto& [pairId, count] : context.Bag.GetTileCountInfo()) {
    // Exactly two: an id held once or three times is passed over.
    if (count != 2 || !TileTypeValues::IsNormalType(pairId)) continue;
    tileId = pairId;
    break;
  }
  return Best(std::move(candidates), tileId);
}

}  // namespace GameCore
