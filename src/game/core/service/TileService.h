/*
 * Offers one board through a data interface and a view interface of the same object. The tile
 * lists are built from the slot sets at each call, so a caller can change the board while walking
 * one. AddTiles and MoveTileDataToNewPosition build on the public add and remove methods, which
 * also serve callers directly.
 */
#pragma once

#include "game/core/service/ITileDataService.h"
#include "game/core/service/ITileViewService.h"
#include "game/core/service/SlotSet.h"
#include "game/core/service/TileAddProxy.h"

namespace GameCore {

class IGameDataService;

// The board of the running part. Keeps the sets of uncovered tiles and of tiles with a debuff up to date and tells the
// game of every tile that leaves the board or changes its kind.
class TileService : public ITileDataService, public ITileViewService {
 public:
  TileService(std::vector<LevelPlayData*> boards, int partIndex, IGameDataService& game, CustomRandom& random);

  // A change made directly on the returned board does not reach the slot sets.
  LevelPlayData& GetLevelPlayData() override { return _levelPlayData; }
  std::vector<LevelPlayData*> GetLevelPlayDatas() const override { return _levelPlayDatas; }
  TileList GetDebuffTiles() const override { return _debuffTiles.ToList(); }
  TileList GetHighlightTiles() const override { return _highlightTiles.ToList(); }
  TileList GetHighlightNormalTiles() const override;
  TileList GetHighlightBlockerTiles() const override;
  void UpdateHighlightNormalTiles() override;
  const std::string& GetNormalTileHistory() const override { return _highlightNormalTileHistory; }
  bool CanDropCoin() const override;

  TileAddition AddTilesToLevelPlayDataOnOldTilePosition(const TileCounts& addInfo, TileData& oldTile) override;
  TileAddition AddTilesToLevelPlayDataOnRandomPosition(const TileCounts& addInfo) override;
  TileAddition AddTilesToLevelPlayDataOnHighlightTiles(const TileCounts& addInfo) override;

  CoverChange MoveTileDataToNewPosition(TileData& tile, GridPosition position) override;
  CoverChange RemoveTilesFromLevelPlayData(TileData& tile) override;
  // IsDone is false when the board refuses the tile; AddTiles then tries a higher layer.
  CoverChange AddTileToLevelPlayData(TileData& tile) override;

  bool TransformTile(TileData& tile, int toTileId) override;
  bool TransformTileStatus(TileData& tile, int toStatusId) override;
  void RemoveTileDebuff(TileData& tile) override;
  void AddTowerData(GridPosition position, int direction) override;
  TileList GetBesideNormalTiles(const TileData& tile) const override;
  void ExchangeTilePosAndTower(TileData& tile1, TileData& tile2) override;

 private:
  template <class MakeTile>
  TileAddition AddTiles(const TileCounts& addInfo, MakeTile makeTile);
  void OnTileAdded(TileData& tile);
  void OnTilesCoverChanged(const TileList& tiles);
  bool IsInCells(const TileData& tile) const;
  void TakeOutOfCells(TileData& tile);
  void PutIntoCells(TileData& tile);

  // Must stay before _levelPlayData, and that before _tileAddProxy: members are set up in the
  // order declared, and the later ones are made from the earlier.
  std::vector<LevelPlayData*> _levelPlayDatas;
  LevelPlayData& _levelPlayData;
  IGameDataService& _gameDataService;
  TileAddProxy _tileAddProxy;
  // Slots are reused, so the place of a tile in the list tells nothing about its layer or age.
  SlotSet<TileData> _highlightTiles;
  SlotSet<TileData> _debuffTiles;
  // Counts joined by dashes; empty until the first UpdateHighlightNormalTiles call.
  std::string _highlightNormalTileHistory;
};

}  // namespace GameCore
