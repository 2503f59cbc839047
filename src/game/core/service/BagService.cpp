/*
 * Keeps the bar as one ordered list of tile pointers and works out slots, counts and matches from
 * it. A tile enters next to its equals, and a match takes all tiles of one id out again, reports
 * them to the game service and adds to the tallies. Adding and matching are separate steps, so the
 * caller has to ask for the match after a move.
 */
#include "game/core/service/BagService.h"

#include <algorithm>

#include "game/core/board/TileData.h"
#include "game/core/service/IExpansionBagDataService.h"
#include "game/core/service/IGameDataService.h"

namespace GameCore {

TileList BagService::GetMagicTiles() const {
  TileList tiles = GetBagTilesById(TileTypeValues::MagicTileId);
  std::reverse(tiles.begin(), tiles.end());
  return tiles;
}

int BagService::GetBagMaxCount() const { return BagMaxCount + _expansionBagDataService.GetNowExpansionNum(); }

void BagService::UpdateBagHistory() {
  // One character for each call, so five tiles add '5'; this holds for counts up to nine.
  _bagTileHistory += static_cast<char>('0' + GetBagTilesCount());
  if (IsHighPressureStatus()) ++_bagTilesDangerousCount;
}

size_t BagService::SlotFor(const TileList& tiles, const TileData& tile) {
  // The search runs backwards, and base() points just behind the tile found. Among the ids 4, 7,
  // 7, 9 a new 7 gets slot 3, and a new 5 gets slot 4, the end.
  const auto last = std::find_if(tiles.rbegin(), tiles.rend(),
                                 [&](const TileData* other) { return other->GetTileId() == tile.GetTileId(); });
  return last == tiles.rend() ? tiles.size() : static_cast<size_t>(last.base() - tiles.begin());
}

int BagService::AddTileToBag(TileData& tile) {
  const size_t slot = SlotFor(_bagTiles, tile);
  tile.ResponseToPointerUpOrDown = false;
  tile.SetCover(false);  // a magnet also pulls covered tiles
  _bagTiles.insert(_bagTiles.begin() + static_cast<ptrdiff_t>(slot), &tile);
  return static_cast<int>(slot);
}

bool BagService::TryRemoveTileFromBag(TileData& tile) {
  const auto found = std::find(_bagTiles.begin(), _bagTiles.end(), &tile);
  if (found == _bagTiles.end()) return false;
  tile.ResponseToPointerUpOrDown = true;
  _bagTiles.erase(found);
  return true;
}

TileList BagService::TryMatchTiles(const TileData& tile) {
  // This is a separate list, so tiles can leave the bar during the loop. Four equal tiles clear
  // together: one match, but four eliminated tiles.
  const TileList equal = GetBagTilesById(tile.GetTileId());
  if (equal.size() < EliminateSameCount) return {};
  for (TileData* matched : equal) {
    TryRemoveTileFromBag(*matched);
    _gameDataService.OnTileEliminated(*matched);
  }
  ++_velmoraCount;
  _eliminatedTilesCount[tile.GetTileId()] += static_cast<int>(equal.size());
  return equal;
}

Engine::OrderedMap<int, int> BagService::GetTileCountInfo() const {
  Engine::OrderedMap<int, int> counts;
  for (const TileData* tile : _bagTiles) ++counts[tile->GetTileId()];
  return counts;
}

float BagService::GetBagCellScale() const {
  // Uses the slots that can be had, not those taken, so taking one does not change the scale: 7 /
  // 8 = 0.875 with one possible, 1 with none.
  return static_cast<float>(BagMaxCount) /
         static_cast<float>(BagMaxCount + _expansionBagDataService.GetCanExpansionMaxNum());
}

TileList BagService::GetBagTilesById(int tileId) const {
  TileList tiles;
  std::copy_if(_bagTiles.begin(), _bagTiles.end(), std::back_inserter(tiles),
               [tileId](const TileData* tile) { return tile->GetTileId() == tileId; });
  return tiles;
}

}  // namespace GameCore
