/*
 * Chooses a position and a layer for a new tile and makes the tile there; the caller puts it on
 * the board. OnHighlightTiles looks for room next to an uncovered tile and falls back to
 * OnRandomPosition, which prefers empty positions. The draws come from one shared random source,
 * so adding, dropping or moving a draw changes the later choices for the same seed.
 */
#include "game/core/service/TileAddProxy.h"

#include <algorithm>
#include <array>
#include <cstdlib>

#include "game/core/board/BoardHelper.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/variant/CustomRandom.h"

namespace GameCore {

namespace {

constexpr int MaxRejectedDraws = 10;
constexpr std::array<GridPosition, 8> NeighborOffsets{
    {{0, -1}, {0, 1}, {-1, 0}, {1, 0}, {-1, -1}, {-1, 1}, {1, -1}, {1, 1}}};

// Both bounds are included: with a size of 1, X 4 and X 5 count as shared, X 4 and X 6 do not.
bool ShareGridWithOtherTile(GridPosition position, const TileData& other) {
  return std::abs(position.X - other.X) <= other.GetSize().X && std::abs(position.Y - other.Y) <= other.GetSize().Y;
}

bool OverlapsAny(GridPosition position, const TileList& tiles, const TileData* except = nullptr) {
  return std::any_of(tiles.begin(), tiles.end(),
                     [&](const TileData* tile) { return tile != except && ShareGridWithOtherTile(position, *tile); });
}

bool Has4Neighbors(const TileData& tile, const TileList& list) {
  // The tile is in the list itself, so four neighbors need at least five entries.
  if (list.size() < 5) return false;
  return std::count_if(list.begin(), list.end(), [&](const TileData* other) {
           return (other->X == tile.X && std::abs(other->Y - tile.Y) == 2) ||
                  (other->Y == tile.Y && std::abs(other->X - tile.X) == 2);
         }) == 4;
}

}  // namespace

TileData& TileAddProxy::OnOldTile(int tileId, const TileData& oldTile) {
  return _levelPlayData.NewTile(oldTile.X, oldTile.Y, oldTile.Z, tileId);
}

TileData& TileAddProxy::OnHighlightTiles(int tileId, const TileList& addedTiles, const TileList& highlightNormalTiles) {
  if (const TileData* chosen = GetRandomHighlightTile(highlightNormalTiles)) {
    if (const auto position = GetValidPositionWithHighlightTile(*chosen, addedTiles, highlightNormalTiles)) {
      const int z = BoardHelper::GetNextPositionZToAddForPositionXY(_levelPlayData, *position,
                                                                    chosen->TowerData != nullptr, tileId);
      return _levelPlayData.NewTile(position->X, position->Y, z, tileId);
    }
  }
  return OnRandomPosition(tileId, addedTiles);
}

TileData& TileAddProxy::OnRandomPosition(int tileId, const TileList& addedTiles) {
  // An empty position costs one draw and gives layer 0. Only without one are the board's bounds
  // searched and the layer worked out.
  const auto empty = BoardHelper::GetEmptyPositions(_levelPlayData);
  if (!empty.empty()) {
    const GridPosition position = empty[_random.GetRandom(static_cast<int>(empty.size()))];
    return _levelPlayData.NewTile(position.X, position.Y, 0, tileId);
  }
  const GridPosition position = GetValidPosForAddTile(tileId, addedTiles);
  const bool isTower = _levelPlayData.TowerDatas.At(position.X, position.Y) != nullptr;
  const int z = BoardHelper::GetNextPositionZToAddForPositionXY(_levelPlayData, position, isTower, tileId);
  return _levelPlayData.NewTile(position.X, position.Y, z, tileId);
}

GridPosition TileAddProxy::GetValidPosForAddTile(int tileId, const TileList& addedTiles) {
  const LevelPlayData& board = _levelPlayData;
  if (board.MinX > board.MaxX) return {};  // never held a tile
  for (int rejected = 0;; ++rejected) {
    GridPosition position;
    // Both ends can be drawn: MinX 2 and MaxX 5 give GetRandom(4), so 2 to 5.
    position.X = board.MinX + _random.GetRandom(board.MaxX - board.MinX + 1);
    position.Y = board.MinY + _random.GetRandom(board.MaxY - board.MinY + 1);
    // After ten rejected draws the eleventh is taken as it is, so a crowded board cannot keep the
    // loop running.
    if (rejected == MaxRejectedDraws) return position;
    if (!OverlapsAny(position, addedTiles) && !BoardHelper::HasStackUpLimitForPosition(board, position, tileId)) {
      return position;
    }
  }
}

// Tiles in towers are tried only when there are no others, since DrawWithoutFourNeighbors returns
// null only for an empty list.
TileData* TileAddProxy::GetRandomHighlightTile(const TileList& highlightNormalTiles) {
  TileList plain;
  TileList inTowers;
  for (TileData* tile : highlightNormalTiles) (tile->TowerData ? inTowers : plain).push_back(tile);
  TileData* chosen = DrawWithoutFourNeighbors(std::move(plain));
  return chosen ? chosen : DrawWithoutFourNeighbors(std::move(inTowers));
}

// Draws until a candidate is not enclosed on four sides. A rejected one leaves the list and no
// longer counts as a neighbor: of five tiles in a cross the middle may be rejected, and then any
// of the other four passes, as four entries are too few.
TileData* TileAddProxy::DrawWithoutFourNeighbors(TileList candidates) {
  while (!candidates.empty()) {
    const int index = _random.GetRandom(static_cast<int>(candidates.size()));
    if (!Has4Neighbors(*candidates[index], candidates)) return candidates[index];
    candidates.erase(candidates.begin() + index);
  }
  return nullptr;
}

std::optional<GridPosition> TileAddProxy::GetValidPositionWithHighlightTile(const TileData& chosen,
                                                                            const TileList& addedTiles,
                                                                            const TileList& highlightNormalTiles) {
  // In a tower the new tile goes onto the chosen one's own position, with no draw.
  if (chosen.TowerData) return GridPosition{chosen.X, chosen.Y};
  const auto beside = [&](const GridPosition& offset) {
    return GridPosition{chosen.X + offset.X, chosen.Y + offset.Y};
  };
  const auto isFree = [&](const GridPosition& offset) {
    const GridPosition position = beside(offset);
    // The chosen tile is left out of the test, as a position one step away may overlap it.
    return _levelPlayData.TowerDatas.Contains(position.X, position.Y) && !OverlapsAny(position, addedTiles) &&
           !OverlapsAny(position, highlightNormalTiles, &chosen);
  };
  // One random side first; if it is not free, the sides are tried in table order without another
  // draw.
  const GridPosition drawn = NeighborOffsets[_random.GetRandom(static_cast<int>(NeighborOffsets.size()))];
  if (isFree(drawn)) return beside(drawn);
  const auto found = std::find_if(NeighborOffsets.begin(), NeighborOffsets.end(), isFree);
  if (found == NeighborOffsets.end()) return std::nullopt;
  return beside(*found);
}

}  // namespace GameCore
