/*
 * Changes the board of one part and keeps two slot sets in step with it. AddTileToLevelPlayData
 * and RemoveTilesFromLevelPlayData first take over the cover changes that the board reports and
 * then book the tile itself; most other changes of place build on them, while
 * ExchangeTilePosAndTower updates the cells directly. Slots fix the order of the lists handed out,
 * and seeded choices index into such lists, so the order of Add and Remove calls on the sets
 * matters.
 */
#include "game/core/service/TileService.h"

#include <algorithm>

#include "game/core/board/BoardHelper.h"
#include "game/core/catalogue/DebuffModel.h"
#include "game/core/service/IGameDataService.h"
#include "player/AssetEnum.h"

namespace GameCore {

TileService::TileService(std::vector<LevelPlayData*> boards, int partIndex, IGameDataService& game,
                         CustomRandom& random)
    : _levelPlayDatas(std::move(boards)),
      _levelPlayData(*_levelPlayDatas.at(partIndex)),
      _gameDataService(game),
      _tileAddProxy(_levelPlayData, random) {
  const TileList& tiles = _levelPlayData.TileDatas;
  // From last to first: of uncovered tiles A, B, C it is C that gets slot 0 and heads the lists.
  for (auto tile = tiles.rbegin(); tile != tiles.rend(); ++tile) OnTileAdded(**tile);
}

TileList TileService::GetHighlightNormalTiles() const {
  return _highlightTiles.ToList([](const TileData& tile) { return tile.IsNormalTile(); });
}

TileList TileService::GetHighlightBlockerTiles() const {
  return _highlightTiles.ToList([](const TileData& tile) { return tile.IsBlockerTile(); });
}

// Appends the present count, with a dash between counts: 12, then 9, gives 12-9.
void TileService::UpdateHighlightNormalTiles() {
  if (!_highlightNormalTileHistory.empty()) _highlightNormalTileHistory += '-';
  _highlightNormalTileHistory += std::to_string(GetHighlightNormalTiles().size());
}

bool TileService::CanDropCoin() const {
  const auto paysCoins = [](const MatchOutput& output) {
    constexpr int Coin = static_cast<int>(Player::AssetEnum::coin);
    return std::any_of(output.PrizeAssets.begin(), output.PrizeAssets.end(),
                       [](const AcquireAsset& prize) { return prize.AssetId == Coin; });
  };
  // Looks at the boards of all parts, not only the running one. Among tiles only blockers count.
  return std::any_of(_levelPlayDatas.begin(), _levelPlayDatas.end(), [&](const LevelPlayData* board) {
    return std::any_of(board->DebuffDatas.begin(), board->DebuffDatas.end(),
                       [&](const DebuffData* debuff) { return paysCoins(debuff->GetDebuffModel().MatchOutput); }) ||
           std::any_of(board->TileDatas.begin(), board->TileDatas.end(), [&](const TileData* tile) {
             return tile->IsBlockerTile() && paysCoins(tile->GetModel().MatchOutput);
           });
  });
}

// Makes the tiles one by one and puts each on the board before the next is placed, so a later
// choice sees the earlier tiles, both on the board and in result.Added.
template <class MakeTile>
TileAddition TileService::AddTiles(const TileCounts& addInfo, MakeTile makeTile) {
  TileAddition result;
  for (const auto& [tileId, count] : addInfo) {
    for (int i = 0; i < count; ++i) {
      TileData& tile = makeTile(tileId, result.Added);
      CoverChange change = AddTileToLevelPlayData(tile);
      // A refused tile climbs one layer per try: refused at Z 2 and 3, it lies at 4.
      while (!change.IsDone) {
        ++tile.Z;
        change = AddTileToLevelPlayData(tile);
      }
      result.Added.push_back(&tile);
      Append(result.Updated, change.Updated);
    }
  }
  return result;
}

TileAddition TileService::AddTilesToLevelPlayDataOnOldTilePosition(const TileCounts& addInfo, TileData& oldTile) {
  return AddTiles(addInfo,
                  [&](int tileId, const TileList&) -> TileData& { return _tileAddProxy.OnOldTile(tileId, oldTile); });
}

TileAddition TileService::AddTilesToLevelPlayDataOnRandomPosition(const TileCounts& addInfo) {
  return AddTiles(addInfo, [&](int tileId, const TileList& added) -> TileData& {
    return _tileAddProxy.OnRandomPosition(tileId, added);
  });
}

TileAddition TileService::AddTilesToLevelPlayDataOnHighlightTiles(const TileCounts& addInfo) {
  return AddTiles(addInfo, [&](int tileId, const TileList& added) -> TileData& {
    return _tileAddProxy.OnHighlightTiles(tileId, added, GetHighlightNormalTiles());
  });
}

CoverChange TileService::MoveTileDataToNewPosition(TileData& tile, GridPosition position) {
  // Taken while the tile still lies there: onto its own position it rises.
  const int z = BoardHelper::GetNextPositionZToAddForPositionXY(_levelPlayData, position, false, tile.GetTileId());
  // Taken off before its coordinates change, because cells are looked up by them. The game hears
  // of this removal as of any other.
  CoverChange result = RemoveTilesFromLevelPlayData(tile);
  tile.X = position.X;
  tile.Y = position.Y;
  tile.Z = z;
  const CoverChange added = AddTileToLevelPlayData(tile);
  result.IsDone = true;
  Append(result.Updated, added.Updated);
  return result;
}

CoverChange TileService::RemoveTilesFromLevelPlayData(TileData& tile) {
  CoverChange result = _levelPlayData.RemoveTileData(tile);
  if (!result.IsDone) return result;
  // Tiles that are now uncovered take their slots before the leaving tile frees its own, so its
  // slot goes to a later arrival.
  OnTilesCoverChanged(result.Updated);
  _highlightTiles.Remove(&tile);
  _debuffTiles.Remove(&tile);
  _gameDataService.OnTileRemovedFromCore(tile);
  return result;
}

CoverChange TileService::AddTileToLevelPlayData(TileData& tile) {
  CoverChange result = _levelPlayData.AddTileData(tile);
  // Tiles that get covered free their slots first, so the new tile, if uncovered, can take one of
  // those.
  OnTilesCoverChanged(result.Updated);
  OnTileAdded(tile);  // also a refused one, which is added again one layer higher: the slots depend on it
  return result;
}

// The id is changed before the game is told, and the old one is passed along. The same id changes
// nothing and tells nobody.
bool TileService::TransformTile(TileData& tile, int toTileId) {
  const int previousTileId = tile.GetTileId();
  if (previousTileId == toTileId) return false;
  tile.UpdateTileId(toTileId);
  _gameDataService.OnTileTransformed(tile, previousTileId);
  return true;
}

bool TileService::TransformTileStatus(TileData& tile, int toStatusId) {
  tile.UpdateStatusId(toStatusId);
  _gameDataService.OnTileTransformed(tile, tile.GetTileId());
  return true;
}

void TileService::RemoveTileDebuff(TileData& tile) {
  DebuffData* debuff = tile.GetDebuffData();
  if (!debuff) return;
  debuff->AssociatedTiles.clear();
  tile.RemoveDebuff();
  _debuffTiles.Remove(&tile);
}

void TileService::AddTowerData(GridPosition position, int direction) {
  _levelPlayData.AddTowerData(_levelPlayData.NewTower(position, direction));
}

TileList TileService::GetBesideNormalTiles(const TileData& tile) const {
  // For a tile at X 4, Y 6: first Y 4 and 8, then X 2 and 6.
  constexpr GridPosition Offsets[] = {{0, -2}, {0, 2}, {-2, 0}, {2, 0}};
  TileList beside;
  for (const GridPosition& offset : Offsets) {
    const int x = tile.X + offset.X;
    const int y = tile.Y + offset.Y;
    const GridData* cell = _levelPlayData.GridInfo.Find(x, y);
    if (!cell) continue;
    std::ranges::copy_if(cell->AssociatedTiles, std::back_inserter(beside), [&](const TileData* other) {
      // A cell may also list tiles whose own position is another one; only those placed exactly
      // here count, on any layer.
      return other->IsNormalTile() && other->X == x && other->Y == y;
    });
  }
  return beside;
}

void TileService::ExchangeTilePosAndTower(TileData& tile1, TileData& tile2) {
  if (&tile1 == &tile2) return;
  // Noted before the swap, since IsInCells looks a tile up by its coordinates.
  const bool wasFirstOnBoard = IsInCells(tile1);
  const bool wasSecondOnBoard = IsInCells(tile2);
  if (wasFirstOnBoard) TakeOutOfCells(tile1);
  if (wasSecondOnBoard) TakeOutOfCells(tile2);

  const int x = tile1.X;
  const int y = tile1.Y;
  const int z = tile1.Z;
  TileTowerData* tower = tile1.TowerData;
  const bool hasCover = tile1.HasCover;
  tile1.UpdateInfos(tile2.X, tile2.Y, tile2.Z, tile2.TowerData, tile2.HasCover);
  tile2.UpdateInfos(x, y, z, tower, hasCover);

  // Each tile now stands where the other was, so the flags are used crosswise.
  if (wasSecondOnBoard) PutIntoCells(tile1);
  if (wasFirstOnBoard) PutIntoCells(tile2);
  // With both on the board or neither, the debuff set needs no change. If only tile1 was on the
  // board, tile1 is leaving and tile2 coming.
  if (wasFirstOnBoard == wasSecondOnBoard) return;
  TileData& leaving = wasFirstOnBoard ? tile1 : tile2;
  TileData& coming = wasFirstOnBoard ? tile2 : tile1;
  _debuffTiles.Remove(&leaving);
  if (coming.GetDebuffData()) _debuffTiles.Add(&coming);
}

// A tile off the board still has coordinates, so being listed in the cell decides.
bool TileService::IsInCells(const TileData& tile) const {
  const GridData* cell = _levelPlayData.GridInfo.Find(tile.X, tile.Y);
  return cell && Contains(cell->AssociatedTiles, tile);
}

void TileService::TakeOutOfCells(TileData& tile) {
  _levelPlayData.SetupGridInfoForRemoveTile(tile);
  _highlightTiles.Remove(&tile);
}

void TileService::PutIntoCells(TileData& tile) {
  _levelPlayData.SetupGridInfoForAddTile(tile);
  if (!tile.HasCover) _highlightTiles.Add(&tile);
}

void TileService::OnTileAdded(TileData& tile) {
  if (!tile.HasCover) _highlightTiles.Add(&tile);
  if (tile.GetDebuffData()) _debuffTiles.Add(&tile);
}

void TileService::OnTilesCoverChanged(const TileList& tiles) {
  // Last to first, as in the constructor; the order decides which slots are freed and taken.
  for (auto tile = tiles.rbegin(); tile != tiles.rend(); ++tile) {
    if ((*tile)->HasCover) {
      _highlightTiles.Remove(*tile);
    } else {
      _highlightTiles.Add(*tile);
    }
  }
}

}  // namespace GameCore
