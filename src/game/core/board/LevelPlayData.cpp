/*
 * Builds a board from a level file or by copying another, and keeps its views of the same tiles in
 * step: the list of tiles, the grid of half-cells, the towers' counts and the debuffs' carriers.
 * The objects live in _tiles, _debuffs and _towers; the rest are pointers to them. Tiles come and
 * go through AddTileData and RemoveTileData, which update the grid first and the covers last.
 * Towers have to be in place before their tiles, while debuffs can also be added later by
 * position.
 */
#include "game/core/board/LevelPlayData.h"

#include <algorithm>
#include <stdexcept>
#include <string>
#include <unordered_set>

#include "game/core/board/BoardHelper.h"
#include "game/core/board/LevelSaveData.h"
#include "game/core/catalogue/TileModel.h"

namespace GameCore {

namespace {

// Level files are downloaded: nothing in them may reach a container unchecked.
void Check(bool isSound, const std::string& fault) {
  if (!isSound) throw std::runtime_error("unusable level file: " + fault);
}

void CheckPlace(const LevelPlayData& board, const TileData& tile) {
  const TileSize& size = tile.GetSize();
  // The anchor has to lie in the smaller tower table and two opposite corners of the footprint in
  // the grid, which settles the cells between. On a board 8 wide, size 1 at x = 7 covers 7 and 8
  // and passes; size 2 at x = 0 would need cell -1 and throws.
  if (!board.TowerDatas.Contains(tile.X, tile.Y) ||
      !board.GridInfo.Contains(tile.X + 1 - size.X, tile.Y + 1 - size.Y) ||
      !board.GridInfo.Contains(tile.X + size.X, tile.Y + size.Y)) {
    throw std::out_of_range("a tile outside the board");
  }
}

}  // namespace

LevelPlayData::~LevelPlayData() = default;

LevelPlayData::LevelPlayData(int version, std::string templateId, int levelWidth, int levelHeight)
    : Version(version), TemplateId(std::move(templateId)), LevelWidth(levelWidth), LevelHeight(levelHeight) {
  MakeGrids();
}

LevelPlayData::LevelPlayData(const LevelSaveData& file)
    : Version(file.Version),
      TemplateId(file.TemplateId.value_or("")),
      LevelWidth(file.LevelWidth),
      LevelHeight(file.LevelHeight) {
  Check(LevelWidth >= 0 && LevelWidth <= MaxSide && LevelHeight >= 0 && LevelHeight <= MaxSide, "size of the board");
  MakeGrids();
  for (const auto& tower : file.StackData) {
    Check(TowerDatas.Contains(tower.X, tower.Y), "a tower outside the board");
    AddTowerData(NewTower({tower.X, tower.Y}, tower.Direction));
  }
  // A tile record names its debuff by the place in this list, so the order of the file must be
  // kept.
  for (const auto& debuff : file.DebuffDatas) DebuffDatas.push_back(&NewDebuff(debuff.DebuffId));

  std::unordered_set<int> normalIds;
  TileDatas.reserve(file.LevelData.size());
  for (const auto& record : file.LevelData) {
    Check(record.Z >= 0 && record.Z <= MaxLayer, "layer of a tile");
    Check(record.DebuffDataIndex >= TileData::NoDebuffDataIndex &&
              record.DebuffDataIndex < static_cast<int>(DebuffDatas.size()),
          "a tile with an unknown debuff");
    TileData& tile = NewTile(record.X, record.Y, record.Z, record.TileId);
    // Set before AddTileData, which ties the tile to its debuff by this index.
    tile.DebuffDataIndex = record.DebuffDataIndex;
    if (tile.IsNormalTile()) {
      ++InitialNormalTileTotalCount;
      normalIds.insert(record.TileId);
    }
    AddTileData(tile);
  }
  InitialNormalTileTypeCount = static_cast<int>(normalIds.size());
}

void LevelPlayData::MakeGrids() {
  // A tile of size 1 reaches one cell past its anchor, so a board of 8 by 10 has 9 by 11 cells but
  // 8 by 10 anchors. Tower places start as null.
  GridInfo = Grid<GridData>(LevelWidth + 1, LevelHeight + 1);
  TowerDatas = Grid<TileTowerData*>(LevelWidth, LevelHeight);
}

// The reference is kept as a pointer in several lists, so _tiles must not move its elements as it
// grows; the same holds for _debuffs and _towers.
TileData& LevelPlayData::NewTile(int x, int y, int z, int tileId) { return _tiles.emplace_back(x, y, z, tileId); }

DebuffData& LevelPlayData::NewDebuff(int debuffId) { return _debuffs.emplace_back(debuffId); }

TileTowerData& LevelPlayData::NewTower(GridPosition position, int direction) {
  return _towers.emplace_back(TileTowerData{position.X, position.Y, direction});
}

void LevelPlayData::NumberTile(TileData& tile) {
  // A tile that comes back after a removal keeps its number.
  if (tile.TileNum <= 0) tile.TileNum = _nextTileNum++;
}

CoverChange LevelPlayData::AddTileData(TileData& tile) {
  CheckPlace(*this, tile);
  for (const TileData* other : GridInfo.At(tile.X, tile.Y).AssociatedTiles) {
    // Same anchor and same layer: refused with nothing changed. Other overlaps are let in.
    if (other->X == tile.X && other->Y == tile.Y && other->Z == tile.Z) return {};
  }
  tile.TowerData = TowerDatas.At(tile.X, tile.Y);
  NumberTile(tile);
  SetupGridInfoForAddTile(tile);
  TileDatas.push_back(&tile);
  if (tile.TowerData) ++tile.TowerData->CurTilesCount;
  if (tile.DebuffDataIndex >= 0) {
    DebuffData* debuff = DebuffDatas.at(tile.DebuffDataIndex);
    tile.SetDebuffData(debuff);
    debuff->AssociatedTiles.push_back(&tile);
  }
  MaxX = std::max(MaxX, tile.X);
  MaxY = std::max(MaxY, tile.Y);
  MaxZ = std::max(MaxZ, tile.Z);
  MinX = std::min(MinX, tile.X);
  MinY = std::min(MinY, tile.Y);
  MinZ = std::min(MinZ, tile.Z);
  // Last, because it compares layers with the MaxZ that the grid has just received.
  return {true, BoardHelper::ChangeCoverStatus(*this, tile, true)};
}

CoverChange LevelPlayData::RemoveTileData(TileData& tile) {
  const auto found = std::find(TileDatas.begin(), TileDatas.end(), &tile);
  // A tile that is not on the board changes nothing. One that is removed stays in _tiles with its
  // number and debuff index, so it can be added again.
  if (found == TileDatas.end()) return {};
  SetupGridInfoForRemoveTile(tile);
  TileDatas.erase(found);
  if (tile.TowerData) --tile.TowerData->CurTilesCount;
  if (tile.DebuffDataIndex >= 0) {
    BoardHelper::RemoveItemFromListReverseOrder(DebuffDatas.at(tile.DebuffDataIndex)->AssociatedTiles, &tile);
  }
  return {true, BoardHelper::ChangeCoverStatus(*this, tile, false)};
}

TileData& LevelPlayData::AddNewTile(GridPosition position, int z, int tileId, TileList* updated) {
  TileData& tile = NewTile(position.X, position.Y, z, tileId);
  // If the place is taken, AddTileData refuses: the tile answered then exists in _tiles but not on
  // the board.
  CoverChange change = AddTileData(tile);
  if (updated) *updated = std::move(change.Updated);
  return tile;
}

bool LevelPlayData::AddTowerData(TileTowerData& tower) {
  TowerDatas.At(tower.X, tower.Y) = &tower;
  return true;
}

TileTowerData* LevelPlayData::AddTileTowerData(GridPosition position, int direction) {
  if (TowerDatas.At(position.X, position.Y)) return nullptr;
  TileTowerData& tower = NewTower(position, direction);
  AddTowerData(tower);
  return &tower;
}

DebuffData* LevelPlayData::AddDebuffDataToPosition(GridPosition position, int z, int debuffId) {
  if (position.X >= LevelWidth || position.Y >= LevelHeight) return nullptr;
  DebuffData& debuff = NewDebuff(debuffId);
  const TileList tiles = BoardHelper::GetNextTileDataToDebuffForPositionXYZ(*this, position, z, debuff);
  if (tiles.empty()) return nullptr;
  DoAddDebuff(tiles, debuff);
  return &debuff;
}

void LevelPlayData::DoAddDebuff(const TileList& tiles, DebuffData& debuff) {
  Append(debuff.AssociatedTiles, tiles);
  DebuffDatas.push_back(&debuff);
  // The index is that of the entry just added: with two debuffs before, it is 2. SetDebuffData is
  // left to the caller, as in CopyToNewData.
  for (TileData* tile : tiles) tile->DebuffDataIndex = static_cast<int>(DebuffDatas.size()) - 1;
}

void LevelPlayData::SetupGridInfoForAddTile(TileData& tile) {
  for (const GridPosition offset : BoardHelper::GetOccupiedGrids(tile.GetSize())) {
    GridData& cell = GridInfo.At(tile.X + offset.X, tile.Y + offset.Y);
    if (cell.AssociatedTiles.capacity() == 0) cell.AssociatedTiles.reserve(16);
    cell.AssociatedTiles.push_back(&tile);
    cell.MaxZ = std::max(cell.MaxZ, tile.Z);
  }
}

void LevelPlayData::SetupGridInfoForRemoveTile(TileData& tile) {
  for (const GridPosition offset : BoardHelper::GetOccupiedGrids(tile.GetSize())) {
    GridData& cell = GridInfo.At(tile.X + offset.X, tile.Y + offset.Y);
    BoardHelper::RemoveItemFromListReverseOrder(cell.AssociatedTiles, &tile);
    cell.MaxZ = GridData::EmptyZ;
    // Worked out afresh from what is left: taking 5 from layers 0, 2 and 5 gives 2, and an empty
    // cell goes back to EmptyZ.
    for (const TileData* other : cell.AssociatedTiles) cell.MaxZ = std::max(cell.MaxZ, other->Z);
  }
}

std::unique_ptr<LevelPlayData> LevelPlayData::Clone() const {
  auto copy = std::make_unique<LevelPlayData>();
  CopyToNewData(*copy);
  return copy;
}

void LevelPlayData::CopyToNewData(LevelPlayData& target) const {
  target.Version = Version;
  target.TemplateId = TemplateId;
  target.LevelWidth = LevelWidth;
  target.LevelHeight = LevelHeight;
  target.InitialNormalTileTotalCount = InitialNormalTileTotalCount;
  target.InitialNormalTileTypeCount = InitialNormalTileTypeCount;
  target.MaxX = MaxX;
  target.MaxY = MaxY;
  target.MaxZ = MaxZ;
  target.MinX = MinX;
  target.MinY = MinY;
  target.MinZ = MinZ;
  target.ReportInfo = ReportInfo;
  target.DupParameter = DupParameter;
  target.TileDatas.clear();
  target.DebuffDatas.clear();
  target._nextTileNum = 1;
  target.MakeGrids();

  for (int x = 0; x < LevelWidth; ++x) {
    for (int y = 0; y < LevelHeight; ++y) {
      if (const TileTowerData* tower = TowerDatas.At(x, y)) target.AddTileTowerData({x, y}, tower->Direction);
    }
  }
  // Just place, layer and id are taken over; covers and tower counts come about anew in
  // AddTileData, which is why the towers are copied first.
  for (const TileData* tile : TileDatas) target.AddNewTile({tile->X, tile->Y}, tile->Z, tile->GetTileId());
  // Debuffs left out move the later indices down: if the second of three has no tile, the third
  // gets index 1 in the copy. Count-downs start again from the model's initial state.
  for (const DebuffData* debuff : DebuffDatas) {
    if (debuff->AssociatedTiles.empty()) continue;  // no tile of the file carries it
    const TileData& carrier = *debuff->AssociatedTiles.front();
    DebuffData* copy = target.AddDebuffDataToPosition({carrier.X, carrier.Y}, carrier.Z, debuff->GetDebuffId());
    if (!copy) continue;  // skill tiles carry none
    for (TileData* tile : copy->AssociatedTiles) tile->SetDebuffData(copy);
  }
}

}  // namespace GameCore
