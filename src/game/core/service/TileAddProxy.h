#pragma once

#include <optional>

#include "game/core/board/GridPosition.h"
#include "game/core/board/TileList.h"

namespace GameCore {

class CustomRandom;
class LevelPlayData;

// Finds places for new tiles. Every choice is a draw of the part's random numbers.
class TileAddProxy {
 public:
  TileAddProxy(LevelPlayData& board, CustomRandom& random) : _levelPlayData(board), _random(random) {}

  // addedTiles: those of the same call, which new tiles avoid.
  TileData& OnOldTile(int tileId, const TileData& oldTile);
  TileData& OnRandomPosition(int tileId, const TileList& addedTiles);
  TileData& OnHighlightTiles(int tileId, const TileList& addedTiles, const TileList& highlightNormalTiles);

 private:
  GridPosition GetValidPosForAddTile(int tileId, const TileList& addedTiles);
  TileData* GetRandomHighlightTile(const TileList& highlightNormalTiles);
  TileData* DrawWithoutFourNeighbors(TileList candidates);
  std::optional<GridPosition> GetValidPositionWithHighlightTile(const TileData& chosen, const TileList& addedTiles,
                                                                const TileList& highlightNormalTiles);

  LevelPlayData& _levelPlayData;
  CustomRandom& _random;
};

}  // namespace GameCore
