#pragma once

#include <deque>
#include <limits>
#include <memory>
#include <optional>
#include <string>

#include "game/core/board/DebuffData.h"
#include "game/core/board/Grid.h"
#include "game/core/board/GridData.h"
#include "game/core/board/GridPosition.h"
#include "game/core/board/LevelPlayReportInfo.h"
#include "game/core/board/TileData.h"
#include "game/core/board/TileTowerData.h"

namespace GameCore {

struct LevelSaveData;
class LevelDupParameter;

// Whether a change of the board was made, and the tiles whose cover changed by it.
struct CoverChange {
  bool IsDone = false;
  TileList Updated;
};

// The board of one part of a level: its tiles, the half-cells below them, towers and debuffs. A tile is covered while
// a cell under it holds a higher layer. The board owns every tile, tower and debuff ever made for the part, also those
// in the bar, on the stage and cleared ones.
class LevelPlayData {
 public:
  static constexpr int MaxSide = 255;    // in half-cells
  static constexpr int MaxLayer = 1000;  // of a level file

  LevelPlayData() = default;
  explicit LevelPlayData(const LevelSaveData& file);  // throws when the file breaks a rule of the board
  LevelPlayData(int version, std::string templateId, int levelWidth, int levelHeight);  // without tiles
  virtual ~LevelPlayData();
  LevelPlayData(const LevelPlayData&) = delete;
  LevelPlayData& operator=(const LevelPlayData&) = delete;

  int Version = 0;
  std::string TemplateId;
  TileList TileDatas;  // on the board, in order of addition
  DebuffList DebuffDatas;
  Grid<GridData> GridInfo;  // one more cell than the width and height
  Grid<TileTowerData*> TowerDatas;
  int LevelWidth = 0;  // in half-cells
  int LevelHeight = 0;
  int InitialNormalTileTotalCount = 0;
  int InitialNormalTileTypeCount = 0;
  // Around the anchors and layers of all tiles ever put on the board.
  int MaxX = std::numeric_limits<int>::min();
  int MaxY = std::numeric_limits<int>::min();
  int MaxZ = std::numeric_limits<int>::min();
  int MinX = std::numeric_limits<int>::max();
  int MinY = std::numeric_limits<int>::max();
  int MinZ = std::numeric_limits<int>::max();
  LevelPlayReportInfo ReportInfo;
  std::shared_ptr<const LevelDupParameter> DupParameter;  // the variant; null until one is made

  // New objects of the board's arena, not yet on the board.
  TileData& NewTile(int x, int y, int z, int tileId);
  DebuffData& NewDebuff(int debuffId);
  TileTowerData& NewTower(GridPosition position, int direction);

  // For a tile that comes into play beside the board; others get their number when they are added to it.
  void NumberTile(TileData& tile);

  // Refuses a tile whose anchor and layer are taken. Positions outside the board throw.
  CoverChange AddTileData(TileData& tile);
  CoverChange RemoveTileData(TileData& tile);

  // A new tile, put on the board; it is returned, too, when its place was taken.
  TileData& AddNewTile(GridPosition position, int z, int tileId, TileList* updated = nullptr);
  bool AddTowerData(TileTowerData& tower);                                // replaces a tower there
  TileTowerData* AddTileTowerData(GridPosition position, int direction);  // null when there is one

  // Lays a new debuff on the tiles anchored at the position and layer; null when none can take it.
  DebuffData* AddDebuffDataToPosition(GridPosition position, int z, int debuffId);
  void DoAddDebuff(const TileList& tiles, DebuffData& debuff);

  void SetTileDatas(TileList tiles) { TileDatas = std::move(tiles); }

  // Only the cells, for exchanging tiles whose places both stay taken.
  void SetupGridInfoForAddTile(TileData& tile);
  void SetupGridInfoForRemoveTile(TileData& tile);

  // Shares nothing with this board but the variant; statuses and debuffs start afresh, tile numbers again at 1.
  std::unique_ptr<LevelPlayData> Clone() const;
  void CopyToNewData(LevelPlayData& target) const;

 private:
  void MakeGrids();

  std::deque<TileData> _tiles;
  std::deque<DebuffData> _debuffs;
  std::deque<TileTowerData> _towers;
  int _nextTileNum = 1;
};

}  // namespace GameCore
