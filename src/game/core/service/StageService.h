#pragma once

#include "game/core/service/IStageDataService.h"
#include "game/core/service/IStageViewService.h"

namespace GameCore {

// Seven columns of tiles, each of which can be tapped into the bar.
class StageService : public IStageDataService, public IStageViewService {
 public:
  static constexpr int StagingHCount = 7;

  bool AddTile(TileData& tile, int toIndex) override;
  std::pair<bool, int> RemoveTile(TileData& tile) override;
  std::vector<TileList> GetStagingTiles() const override { return _stageTiles; }
  int GetStageTilesCount() const override;
  int GetTilePosition(const TileData& tile) const override;
  void UpdateTileDatas(std::vector<TileList> columns) override;

  int GetStageAreaHorizontalCount() const override { return StagingHCount; }
  int GetTileZIndex(const TileData& tile) const override;

 private:
  int ColumnOf(const TileData& tile) const;  // -1 when it is in none

  std::vector<TileList> _stageTiles = std::vector<TileList>(StagingHCount);
};

}  // namespace GameCore
