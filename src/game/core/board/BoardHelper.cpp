/*
 * Works out, from the grid of half-cells, what lies where on a board: free layers, covered tiles,
 * tiles beneath others and places for debuffs. A tile is entered in all cells of its footprint, so
 * the questions walk those cells and combine their highest layers or tile lists. The grid must
 * already be up to date: ChangeCoverStatus in particular runs after LevelPlayData has entered or
 * taken out a tile, and it is the one function here that writes to tiles.
 */
#include "game/core/board/BoardHelper.h"

#include <algorithm>
#include <array>
#include <stdexcept>

#include "game/core/board/LevelPlayData.h"
#include "game/core/catalogue/DebuffModel.h"
#include "game/core/catalogue/TileConfigManager.h"

namespace GameCore {

namespace {

// Calls visit(cell) for every cell of the board that a tile of this size would cover there.
template <class Board, class Visit>
void ForEachCell(Board& board, GridPosition position, TileSize size, Visit visit) {
  for (const GridPosition offset : BoardHelper::GetOccupiedGrids(size)) {
    if (auto* cell = board.GridInfo.Find(position.X + offset.X, position.Y + offset.Y)) visit(*cell);
  }
}

TileSize SizeOf(int tileId) { return TileConfigManager::Instance().GetTileModel(tileId).Size; }

// An empty cell has MaxZ -1 and so asks for layer 0. Cells with MaxZ 2, 0 and -1 together give 3,
// whatever gaps lie below.
int LayerAbove(const LevelPlayData& board, GridPosition position, TileSize size) {
  int layer = 0;
  ForEachCell(board, position, size, [&](const GridData& cell) { layer = std::max(layer, cell.MaxZ + 1); });
  return layer;
}

bool HasLayer(const LevelPlayData& board, GridPosition position, TileSize size, int z) {
  bool isTaken = false;
  ForEachCell(board, position, size, [&](const GridData& cell) {
    isTaken |= std::any_of(cell.AssociatedTiles.begin(), cell.AssociatedTiles.end(),
                           [z](const TileData* tile) { return tile->Z == z; });
  });
  return isTaken;
}

// The tiles anchored at the position that could take the debuff.
template <class Accept>
TileList TilesToDebuff(const LevelPlayData& board, GridPosition position, const DebuffData& debuff, Accept accept) {
  TileList tiles;
  // Looks in one cell, the first of the debuff's footprint, and then wants the anchor to match. A
  // debuff of 2 by 2 at (4, 4) looks in (3, 3), which a tile of 1 by 1 at (4, 4) does not cover,
  // so that tile is not found.
  const auto offsets = BoardHelper::GetOccupiedGrids(debuff.GetDebuffModel().Size);
  const GridPosition first = offsets.empty() ? GridPosition{} : offsets.front();
  const GridData* cell = board.GridInfo.Find(position.X + first.X, position.Y + first.Y);
  if (!cell) return tiles;
  for (TileData* tile : cell->AssociatedTiles) {
    if (accept(*tile) && tile->DebuffDataIndex == TileData::NoDebuffDataIndex &&
        (tile->IsNormalTile() || tile->IsBlockerTile()) && tile->X == position.X && tile->Y == position.Y) {
      tiles.push_back(tile);
    }
  }
  return tiles;
}

}  // namespace

std::span<const GridPosition> BoardHelper::GetOccupiedGrids(TileSize size) {
  constexpr int Limit = 16;
  static std::array<std::vector<GridPosition>, Limit * Limit> table;
  if (size.X < 0 || size.Y < 0 || size.X >= Limit || size.Y >= Limit) throw std::out_of_range("no such size of a tile");
  auto& offsets = table[size.X * Limit + size.Y];
  if (offsets.empty()) {
    // A side of n covers 2n half-cells, from 1 - n to n: size 1 gives 0 and 1, size 2 gives -1 to
    // 2. A filled list is not changed again, which keeps the spans handed out valid.
    for (int dx = 1 - size.X; dx <= size.X; ++dx) {
      for (int dy = 1 - size.Y; dy <= size.Y; ++dy) offsets.push_back({dx, dy});
    }
  }
  return offsets;
}

bool BoardHelper::IsGridValid(int x, int y, const LevelPlayData& board) {
  // The upper bounds are included, because the grid has one column and one row more than the board
  // has anchors.
  return x >= 0 && x <= board.LevelWidth && y >= 0 && y <= board.LevelHeight;
}

bool BoardHelper::CanAddTileOnPosition(const LevelPlayData& board, GridPosition position, int z, int tileId) {
  return !HasLayer(board, position, SizeOf(tileId), z);
}

int BoardHelper::GetNextPositionZToAddForPositionXY(const LevelPlayData& board, GridPosition position, bool isStack,
                                                    int tileId) {
  return LayerAbove(board, position, isStack ? StackBaseSize : SizeOf(tileId));
}

int BoardHelper::GetMinInsertZToPositionXY(const LevelPlayData& board, GridPosition position, bool isStack,
                                           int tileId) {
  const int top = GetNextPositionZToAddForPositionXY(board, position, isStack, tileId);
  if (isStack) return top;
  // With top at 3 and layers 0 and 2 taken this answers 1; with 0, 1 and 2 taken it stops at top.
  int layer = 0;
  while (layer < top && HasLayer(board, position, SizeOf(tileId), layer)) ++layer;
  return layer;
}

bool BoardHelper::HasStackUpLimitForPosition(const LevelPlayData& board, GridPosition position, int tileId) {
  bool isLimited = false;
  ForEachCell(board, position, SizeOf(tileId), [&](const GridData& cell) {
    for (const TileData* tile : cell.AssociatedTiles) {
      const StackLimit limit = tile->GetModel().StackLimit;
      isLimited |= limit == StackLimit::Up || limit == StackLimit::Both;
    }
  });
  return isLimited;
}

int BoardHelper::GetNextPositionZToRemoveForPositionXY(const LevelPlayData& board, GridPosition position) {
  // Unlike Find, At throws outside the grid; an empty cell answers EmptyZ.
  return board.GridInfo.At(position.X, position.Y).MaxZ;
}

TileList BoardHelper::ChangeCoverStatus(LevelPlayData& board, TileData& tile, bool isAdd) {
  // First come the tiles whose cover could turn: uncovered ones after an addition, covered ones
  // after a removal.
  TileList candidates;
  ForEachCell(board, {tile.X, tile.Y}, tile.GetSize(), [&](const GridData& cell) {
    for (auto other = cell.AssociatedTiles.rbegin(); other != cell.AssociatedTiles.rend(); ++other) {
      // An added tile may still carry the cover of its last place.
      const bool mayChange = (*other)->HasCover != isAdd || (isAdd && *other == &tile);
      if (mayChange && !Contains(candidates, **other)) candidates.push_back(*other);
    }
  });

  TileList changed;
  for (auto candidate = candidates.rbegin(); candidate != candidates.rend(); ++candidate) {
    // All cells of the candidate count, not just the shared ones: a tile on layer 0 that loses a
    // cover on layer 2 stays covered while another of its cells has MaxZ 1.
    int top = 0;
    ForEachCell(board, {(*candidate)->X, (*candidate)->Y}, (*candidate)->GetSize(),
                [&](const GridData& cell) { top = std::max(top, cell.MaxZ); });
    if ((*candidate)->SetCover((*candidate)->Z < top)) changed.push_back(*candidate);
  }
  return changed;
}

TileList BoardHelper::GetTilesBelow(const LevelPlayData& board, const TileData& tile) {
  TileList below;
  const auto add = [&](const TileData& upper) {
    ForEachCell(board, {upper.X, upper.Y}, upper.GetSize(), [&](const GridData& cell) {
      for (TileData* other : cell.AssociatedTiles) {
        if (other->Z < upper.Z && !Contains(below, *other)) below.push_back(other);
      }
    });
  };
  add(tile);
  // Goes on through the tiles just found, so it also reaches those that share no cell with the
  // first tile. It runs by index, since push_back may move the list's storage.
  for (size_t i = 0; i < below.size(); ++i) add(*below[i]);  // grows meanwhile
  return below;
}

std::vector<GridPosition> BoardHelper::GetEmptyPositions(const LevelPlayData& board) {
  const auto isEmpty = [&](int x, int y) {
    const GridData* cell = board.GridInfo.Find(x, y);
    return !cell || cell->MaxZ == GridData::EmptyZ;
  };
  std::vector<GridPosition> positions;
  for (int x = board.MinX; x <= board.MaxX; ++x) {
    for (int y = board.MinY; y <= board.MaxY; ++y) {
      // A place is two free rows of two cells, the footprint of size 1 by 1. After a free row the
      // second ++y skips the next one as well, used or taken: with rows 0, 2 and 3 free and 1
      // taken, y = 2 is found; with 0 to 5 free, 0, 2 and 4.
      if (!isEmpty(x, y) || !isEmpty(x + 1, y)) continue;
      if (isEmpty(x, y + 1) && isEmpty(x + 1, y + 1)) positions.push_back({x, y});
      ++y;
    }
  }
  return positions;
}

TileData* BoardHelper::GetNextTileDataToRemoveDebuffForPositionXY(const LevelPlayData& board, GridPosition position) {
  const GridData* cell = board.GridInfo.Find(position.X, position.Y);
  if (!cell) return nullptr;
  for (TileData* tile : cell->AssociatedTiles) {
    if (!tile->HasCover && tile->DebuffDataIndex != TileData::NoDebuffDataIndex && tile->X == position.X &&
        tile->Y == position.Y) {
      return tile;
    }
  }
  return nullptr;
}

TileList BoardHelper::GetNextTileDataToDebuffForPositionXY(const LevelPlayData& board, GridPosition position,
                                                           const DebuffData& debuff) {
  return TilesToDebuff(board, position, debuff, [](const TileData& tile) { return !tile.HasCover; });
}

TileList BoardHelper::GetNextTileDataToDebuffForPositionXYZ(const LevelPlayData& board, GridPosition position, int z,
                                                            const DebuffData& debuff) {
  return TilesToDebuff(board, position, debuff, [z](const TileData& tile) { return tile.Z == z; });
}

bool BoardHelper::RemoveItemFromListReverseOrder(TileList& list, TileData* item) {
  const auto found = std::find(list.rbegin(), list.rend(), item);
  if (found == list.rend()) return false;
  // The base of a reverse iterator lies one behind its element, hence next: in A, B, C the search
  // for B yields an iterator to B itself. The rest keeps its order.
  list.erase(std::next(found).base());
  return true;
}

}  // namespace GameCore
