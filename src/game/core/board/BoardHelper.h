#pragma once

#include <span>
#include <vector>

#include "game/core/board/GridPosition.h"
#include "game/core/board/TileList.h"
#include "game/core/catalogue/TileModel.h"

namespace GameCore {

class LevelPlayData;

// Questions about a board. Cells outside it are passed over.
class BoardHelper {
 public:
  static constexpr TileSize StackBaseSize{1, 1};  // of a tower

  // Offsets from a tile's anchor to the cells that it covers, column by column. Kept for the life of the process.
  static std::span<const GridPosition> GetOccupiedGrids(TileSize size);

  static bool IsGridValid(int x, int y, const LevelPlayData& board);
  static bool CanAddTileOnPosition(const LevelPlayData& board, GridPosition position, int z, int tileId);

  // The layer on top of everything that a tile there would cover.
  static int GetNextPositionZToAddForPositionXY(const LevelPlayData& board, GridPosition position, bool isStack,
                                                int tileId);
  // The lowest layer that is free there.
  static int GetMinInsertZToPositionXY(const LevelPlayData& board, GridPosition position, bool isStack, int tileId);
  static bool HasStackUpLimitForPosition(const LevelPlayData& board, GridPosition position, int tileId);
  static int GetNextPositionZToRemoveForPositionXY(const LevelPlayData& board, GridPosition position);

  // Recomputes the cover of the tiles that share cells with an added or removed one; answers those that changed.
  static TileList ChangeCoverStatus(LevelPlayData& board, TileData& tile, bool isAdd);

  // Everything that can only be reached once the tile has gone.
  static TileList GetTilesBelow(const LevelPlayData& board, const TileData& tile);

  // Places without any tile, column by column; within a column they do not overlap.
  static std::vector<GridPosition> GetEmptyPositions(const LevelPlayData& board);

  static TileData* GetNextTileDataToRemoveDebuffForPositionXY(const LevelPlayData& board, GridPosition position);
  static TileList GetNextTileDataToDebuffForPositionXY(const LevelPlayData& board, GridPosition position,
                                                       const DebuffData& debuff);
  static TileList GetNextTileDataToDebuffForPositionXYZ(const LevelPlayData& board, GridPosition position, int z,
                                                        const DebuffData& debuff);

  static bool RemoveItemFromListReverseOrder(TileList& list, TileData* item);
};

}  // namespace GameCore
