/*
 * Edits a level's board: puts on and takes off tiles, debuffs and towers, and shifts one tower or
 * the whole layout. The lists and the two grids describe the same board, so an edit has to change
 * them together. What was added or removed goes back to the caller, who can hand it to a Restore
 * method later. Restoring relies on the list index from the time of removal, which fits again only
 * once later edits are undone. The layer limit decides whether an edit aims at one fixed layer or
 * at one found from the stack.
 */
#include "tools/editor/document/LevelEditorData.h"

#include <algorithm>

#include "game/core/board/BoardHelper.h"
#include "game/core/catalogue/TileConfigManager.h"

using namespace GameCore;

namespace Tools {

namespace {

// Takes over what the neighbour holds and leaves that one empty. Nothing moves out of the grid.
template <class Cell>
bool MoveCell(Grid<Cell>& grid, GridPosition from, GridPosition delta) {
  // Find gives null beyond the edge, and the cell then keeps its content. That works because
  // callers check first that nothing would leave the grid.
  Cell* target = grid.Find(from.X + delta.X, from.Y + delta.Y);
  if (!target) return false;
  *target = std::exchange(grid.At(from.X, from.Y), {});
  return true;
}

// Begins at the side to which things move, so that none lands on one that has yet to move.
template <class Visit>
void VisitCells(int width, int height, GridPosition delta, Visit visit) {
  // With Right on three columns, x runs 2, 1, 0: 1 goes into 2, then 0 into the emptied 1. Running
  // upwards would put 0 onto 1 and carry it on into 2, losing what both held.
  const bool isBackwards = delta.X > 0 || delta.Y > 0;
  for (int i = 0; i < width; ++i) {
    for (int j = 0; j < height; ++j) {
      visit(isBackwards ? GridPosition{width - 1 - i, height - 1 - j} : GridPosition{i, j});
    }
  }
}

}  // namespace

std::unique_ptr<LevelEditorData> LevelEditorData::CreateNew(int version, std::string levelId, int width, int height) {
  return std::make_unique<LevelEditorData>(version, std::move(levelId), width, height);
}

std::unique_ptr<LevelEditorData> LevelEditorData::Clone() const {
  auto copy = std::make_unique<LevelEditorData>();
  CopyToNewData(*copy);
  // CopyToNewData is inherited and does not know this field, so it is copied here.
  copy->_currentShowMaxZ = _currentShowMaxZ;
  return copy;
}

void LevelEditorData::ClearAll() {
  TileDatas.clear();
  DebuffDatas.clear();
  // New grids drop the pointers to the old tiles and towers along with the lists. The bounds tests
  // count on these sizes: 8 by 10 places have 9 by 11 cells.
  GridInfo = Grid<GridData>(LevelWidth + 1, LevelHeight + 1);
  TowerDatas = Grid<TileTowerData*>(LevelWidth, LevelHeight);
}

ShowMaxZMode LevelEditorData::ShowMaxZMode() const {
  return _currentShowMaxZ == ShowAllZIndex ? ShowMaxZMode::ShowAll : ShowMaxZMode::ShowBelowCertain;
}

void LevelEditorData::SetCurrentShowMaxZ(int limit) {
  // The limit is a number of layers and the edited layer is one less: 3 edits layer 2. The upper
  // bound MaxLayer + 1 therefore edits MaxLayer.
  _currentShowMaxZ = std::clamp(limit, ShowAllZIndex, MaxLayer + 1);
  std::stable_sort(TileDatas.begin(), TileDatas.end(),
                   [](const TileData* a, const TileData* b) { return TileData::ComesBefore(*a, *b); });
}

TileChange LevelEditorData::AddTileIdToPosition(Position position, int tileId) {
  const TileSize size = TileConfigManager::Instance().GetTileModel(tileId).Size;
  if (!PositionInReasonableRange(position.X, position.Y, false) || !IsInside(position, size)) return {};
  const bool isOnTower = TowerDatas.At(position.X, position.Y) != nullptr;
  // With a limit the tile goes into exactly that layer or is refused. Without one BoardHelper
  // picks the layer, which on a high stack can lie above MaxLayer, hence the test below.
  const int z = _currentShowMaxZ > 0
                    ? EditedLayer()
                    : BoardHelper::GetNextPositionZToAddForPositionXY(*this, position, isOnTower, tileId);
  if (z > MaxLayer || !BoardHelper::CanAddTileOnPosition(*this, position, z, tileId)) return {};
  TileChange change;
  change.Tile = &AddNewTile(position, z, tileId, &change.Updated);
  return change;
}

TileChange LevelEditorData::RemoveTileWithPosition(Position position) {
  const GridData* cell = GridInfo.Find(position.X, position.Y);
  // Without a limit the MaxZ of the cell is the target. If the tile there only reaches into this
  // cell from another position, FindTile does not return it and the removal is refused.
  const int z = _currentShowMaxZ > 0 ? EditedLayer() : cell ? cell->MaxZ : GridData::EmptyZ;
  TileData* tile = FindTile(position, z);
  if (!tile) return {};
  TileChange change{tile, RemoveTileData(*tile).Updated};
  // The index stays in the removed tile, because RestoreTile uses it to put the debuff back at the
  // same place.
  const int index = tile->DebuffDataIndex;
  if (index >= 0 && DebuffDatas[index]->AssociatedTiles.empty()) {
    DebuffDatas.erase(DebuffDatas.begin() + index);
    RenumberDebuffs(index);
  }
  return change;
}

TileChange LevelEditorData::RestoreTile(TileData& removed) {
  DebuffData* debuff = removed.GetDebuffData();
  // The debuff left the list with its last tile, so an empty tile list means that it has to return
  // before the tile does.
  if (debuff && debuff->AssociatedTiles.empty()) {
    DebuffDatas.insert(DebuffDatas.begin() + removed.DebuffDataIndex, debuff);
    // The debuff itself can be skipped: it has no tiles yet, and the returning one has kept the
    // right index.
    RenumberDebuffs(removed.DebuffDataIndex + 1);
  }
  // Its tower may have been taken away since it came, or another one put below it.
  TileTowerData* tower = removed.TowerData;
  // AddTileData may assign the tower that stands there now. The lines below take that back and
  // count the tile for the remembered tower; if both are the same, the count goes down and up
  // again.
  TileChange change{&removed, AddTileData(removed).Updated};
  if (removed.TowerData) --removed.TowerData->CurTilesCount;
  if (tower) ++tower->CurTilesCount;
  removed.TowerData = tower;
  return change;
}

DebuffChange LevelEditorData::AddDebuffDataToPosition(Position position, int debuffId) {
  if (!PositionInReasonableRange(position.X, position.Y, false)) return {};
  // Made before it is known whether tiles will be found, because the BoardHelper searches take it
  // as an argument.
  DebuffData& debuff = NewDebuff(debuffId);
  const TileList tiles =
      _currentShowMaxZ > 0 ? BoardHelper::GetNextTileDataToDebuffForPositionXYZ(*this, position, EditedLayer(), debuff)
                           : BoardHelper::GetNextTileDataToDebuffForPositionXY(*this, position, debuff);
  if (tiles.empty()) return {};
  DoAddDebuff(tiles, debuff);
  for (TileData* tile : tiles) tile->SetDebuffData(&debuff);
  return {&debuff, static_cast<int>(DebuffDatas.size()) - 1};
}

DebuffChange LevelEditorData::RemoveDebuffDataWithPosition(Position position) {
  const TileData* carrier = _currentShowMaxZ > 0
                                ? FindTile(position, EditedLayer())
                                : BoardHelper::GetNextTileDataToRemoveDebuffForPositionXY(*this, position);
  if (!carrier || carrier->DebuffDataIndex < 0) return {};
  const DebuffChange change{DebuffDatas[carrier->DebuffDataIndex], carrier->DebuffDataIndex};
  // Only the tiles forget the debuff. Its own AssociatedTiles stay filled, as RestoreDebuff reads
  // there which tiles get it back.
  for (TileData* tile : change.Debuff->AssociatedTiles) tile->SetDebuffData(nullptr);
  DebuffDatas.erase(DebuffDatas.begin() + change.Index);
  RenumberDebuffs(change.Index);
  return change;
}

void LevelEditorData::RestoreDebuff(const DebuffChange& removed) {
  DebuffDatas.insert(DebuffDatas.begin() + removed.Index, removed.Debuff);
  // Inserting at 1 pushes the former 1 and 2 to 2 and 3; starting at 1 covers them and the
  // restored debuff.
  RenumberDebuffs(removed.Index);
  for (TileData* tile : removed.Debuff->AssociatedTiles) tile->SetDebuffData(removed.Debuff);
}

// Tiles know their debuff by its place in the list.
void LevelEditorData::RenumberDebuffs(int first) {
  // Must follow each insertion or removal in the list: once 1 is erased, the former 2 and 3 are 1
  // and 2, and their tiles would point one too far.
  for (int i = first; i < static_cast<int>(DebuffDatas.size()); ++i) {
    for (TileData* tile : DebuffDatas[i]->AssociatedTiles) tile->DebuffDataIndex = i;
  }
}

TileTowerData* LevelEditorData::RemoveTileTowerData(Position position) {
  // A position outside the grid and a place without a tower both give null.
  TileTowerData** tower = TowerDatas.Find(position.X, position.Y);
  return tower ? std::exchange(*tower, nullptr) : nullptr;
}

bool LevelEditorData::CanMoveTileDatas(DataMoveDirection direction) const {
  const Position delta = GetDeltaXYByDirection(direction);
  // The grids differ in size, so each is asked for its own edge: with 8 places and Right, cells at
  // x = 8 and towers at x = 7 block the move.
  const auto leaves = [&](Position place, const auto& grid) {
    return !grid.Contains(place.X + delta.X, place.Y + delta.Y);
  };
  bool canMove = true;
  VisitCells(LevelWidth + 1, LevelHeight + 1, delta, [&](Position place) {
    if (leaves(place, GridInfo) && !GridInfo.At(place.X, place.Y).AssociatedTiles.empty()) canMove = false;
  });
  VisitCells(LevelWidth, LevelHeight, delta, [&](Position place) {
    if (leaves(place, TowerDatas) && TowerDatas.At(place.X, place.Y)) canMove = false;
  });
  return canMove;
}

bool LevelEditorData::MoveTileData(DataMoveDirection direction) {
  if (!CanMoveTileDatas(direction)) return false;
  const Position delta = GetDeltaXYByDirection(direction);
  for (TileData* tile : TileDatas) {
    tile->X += delta.X;
    tile->Y += delta.Y;
  }
  VisitCells(LevelWidth, LevelHeight, delta, [&](Position from) { MoveTowerData(from, delta); });
  // The cells carry their tile lists along, so no tile has to be taken off and added again.
  VisitCells(LevelWidth + 1, LevelHeight + 1, delta, [&](Position from) { MoveGridData(from, delta); });
  return true;
}

void LevelEditorData::MoveTowerData(Position from, Position delta) {
  if (!MoveCell(TowerDatas, from, delta)) return;
  if (TileTowerData* tower = TowerDatas.At(from.X + delta.X, from.Y + delta.Y)) {
    tower->X = from.X + delta.X;
    tower->Y = from.Y + delta.Y;
  }
}

void LevelEditorData::MoveGridData(Position from, Position delta) { MoveCell(GridInfo, from, delta); }

TileList LevelEditorData::TilesOf(const TileTowerData& tower) const {
  TileList tiles;
  // Goes by the pointer in the tile and not by position, so it also finds the tiles of a tower
  // that has left the grid.
  std::copy_if(TileDatas.begin(), TileDatas.end(), std::back_inserter(tiles),
               [&](const TileData* tile) { return tile->TowerData == &tower; });
  return tiles;
}

bool LevelEditorData::CanMoveTowerAndTiles(Position position, Position target) const {
  const auto towerAt = [this](Position place) {
    TileTowerData* const* tower = TowerDatas.Find(place.X, place.Y);
    return tower ? *tower : nullptr;
  };
  const TileTowerData* tower = towerAt(position);
  if (!tower || !TowerDatas.Contains(target.X, target.Y) || towerAt(target)) return false;
  const TileList tiles = TilesOf(*tower);
  return std::all_of(tiles.begin(), tiles.end(), [&](const TileData* tile) {
    // Each tile keeps its distance to the tower: with the tower going from (2, 3) to (3, 3), a
    // tile at (1, 3) goes to (2, 3). A tile already in that place and layer blocks it, unless it
    // belongs to this tower and moves as well.
    const Position place{tile->X + target.X - position.X, tile->Y + target.Y - position.Y};
    const TileData* other = FindTile(place, tile->Z);
    return IsInside(place, tile->GetSize()) && (!other || GameCore::Contains(tiles, *other));
  });
}

bool LevelEditorData::MoveTowerAndTiles(Position position, DataMoveDirection direction) {
  const Position delta = GetDeltaXYByDirection(direction);
  if (!CanMoveTowerAndTiles(position, {position.X + delta.X, position.Y + delta.Y})) return false;
  const TileList tiles = TilesOf(*TowerDatas.At(position.X, position.Y));
  // The tower goes first, so that it already stands in its new place when AddTileData puts the
  // tiles back.
  MoveTowerData(position, delta);
  // All tiles come off before the first goes on again; otherwise one could meet a neighbour that
  // has not moved yet.
  for (TileData* tile : tiles) RemoveTileData(*tile);
  for (TileData* tile : tiles) {
    tile->X += delta.X;
    tile->Y += delta.Y;
    AddTileData(*tile);
  }
  return true;
}

bool LevelEditorData::PositionInReasonableRange(int x, int y, bool isGrid) const {
  // The flag adds as 0 or 1: with a LevelWidth of 8, x = 8 passes as a cell but not as a place.
  return x >= 0 && y >= 0 && x < LevelWidth + isGrid && y < LevelHeight + isGrid;
}

// A tile spans the cells from X + 1 - size to X + size: at x = 3, size 1 takes cells 3 and 4, size
// 2 takes 2 to 5. Both ends are tested as cells, the position itself as a place.
bool LevelEditorData::IsInside(Position position, TileSize size) const {
  return PositionInReasonableRange(position.X, position.Y, false) &&
         PositionInReasonableRange(position.X + 1 - size.X, position.Y + 1 - size.Y, true) &&
         PositionInReasonableRange(position.X + size.X, position.Y + size.Y, true);
}

TileData* LevelEditorData::FindTile(Position position, int z) const {
  const GridData* cell = GridInfo.Find(position.X, position.Y);
  if (!cell) return nullptr;
  for (TileData* tile : cell->AssociatedTiles) {
    // A cell can also list tiles positioned in neighbouring places, so the layer alone would not
    // do.
    if (tile->X == position.X && tile->Y == position.Y && tile->Z == z) return tile;
  }
  return nullptr;
}

}  // namespace Tools
