/*
 * Keeps tiles in columns and finds a tile by searching them, since no index is stored beside the
 * lists. AddTile refuses a tile that already has a column, so it does not enter twice. The flag
 * ResponseToPointerUpOrDown is switched off when a tile comes in and on again when it leaves.
 */
#include "game/core/service/StageService.h"

#include <algorithm>

#include "game/core/board/TileData.h"

namespace GameCore {

int StageService::ColumnOf(const TileData& tile) const {
  for (int column = static_cast<int>(_stageTiles.size()) - 1; column >= 0; --column) {
    if (Contains(_stageTiles[column], tile)) return column;
  }
  return -1;
}

bool StageService::AddTile(TileData& tile, int toIndex) {
  tile.ResponseToPointerUpOrDown = false;
  if (ColumnOf(tile) >= 0) return false;
  tile.SetCover(false);
  // A negative toIndex picks the shortest column, the first of them on a tie: sizes 2, 1, 1 give
  // column 1.
  auto column = toIndex >= 0
                    ? _stageTiles.begin() + toIndex
                    : std::min_element(_stageTiles.begin(), _stageTiles.end(),
                                       [](const TileList& a, const TileList& b) { return a.size() < b.size(); });
  column->push_back(&tile);
  return true;
}

std::pair<bool, int> StageService::RemoveTile(TileData& tile) {
  tile.ResponseToPointerUpOrDown = true;
  const int column = ColumnOf(tile);
  if (column < 0) return {false, 0};
  std::erase(_stageTiles[column], &tile);
  return {true, column};
}

void StageService::UpdateTileDatas(std::vector<TileList> columns) {
  const auto setResponse = [this](bool responds) {
    for (const TileList& column : _stageTiles) {
      for (TileData* tile : column) tile->ResponseToPointerUpOrDown = responds;
    }
  };
  // The old tiles are switched on before the new ones are switched off, so a tile in both lists
  // ends up off.
  setResponse(true);
  _stageTiles = std::move(columns);
  setResponse(false);
}

int StageService::GetStageTilesCount() const {
  int count = 0;
  for (const TileList& column : _stageTiles) count += static_cast<int>(column.size());
  return count;
}

// 0 stands both for the first column and for a tile that is in none.
int StageService::GetTilePosition(const TileData& tile) const { return std::max(ColumnOf(tile), 0); }

int StageService::GetTileZIndex(const TileData& tile) const {
  const int column = ColumnOf(tile);
  if (column < 0) return 0;
  const TileList& tiles = _stageTiles[column];
  return static_cast<int>(std::find(tiles.begin(), tiles.end(), &tile) - tiles.begin());
}

}  // namespace GameCore
