#pragma once

#include "game/core/board/LevelPlayData.h"
#include "tools/editor/document/DataMoveDirection.h"

namespace Tools {

enum class ShowMaxZMode { ShowAll = 0, ShowBelowCertain = 1 };

// A tile that went onto the board or left it, and the tiles whose cover changed by it. Nothing: it was refused.
struct TileChange {
  GameCore::TileData* Tile = nullptr;
  GameCore::TileList Updated;
  explicit operator bool() const { return Tile != nullptr; }
};

struct DebuffChange {
  GameCore::DebuffData* Debuff = nullptr;
  int Index = -1;  // in the board's list, or where it was
  explicit operator bool() const { return Debuff != nullptr; }
};

// The board of a level file while it is edited. Each change checks first: a refused one leaves everything as it was.
// What was taken off can be put back; that must happen in the reverse order, as an undo does.
class LevelEditorData : public GameCore::LevelPlayData {
 public:
  using Position = GameCore::GridPosition;
  using LevelPlayData::LevelPlayData;

  static constexpr int ShowAllZIndex = 0;

  static std::unique_ptr<LevelEditorData> CreateNew(int version, std::string levelId, int width, int height);
  std::unique_ptr<LevelEditorData> Clone() const;
  void ClearAll();

  // So many layers are shown, and the highest of them is edited; 0: all, edited on top.
  int CurrentShowMaxZ() const { return _currentShowMaxZ; }
  Tools::ShowMaxZMode ShowMaxZMode() const;
  void SetCurrentShowMaxZ(int limit);  // below 0: all

  TileChange AddTileIdToPosition(Position position, int tileId);
  TileChange RemoveTileWithPosition(Position position);  // takes a debuff along that no other tile carries
  TileChange RestoreTile(GameCore::TileData& removed);   // with its layer, its debuff and its tower

  DebuffChange AddDebuffDataToPosition(Position position, int debuffId);
  DebuffChange RemoveDebuffDataWithPosition(Position position);
  void RestoreDebuff(const DebuffChange& removed);

  // Its tiles stay and still know it. Null when there is none.
  GameCore::TileTowerData* RemoveTileTowerData(Position position);

  // The whole layout one step further. Refused where a tile or a tower would leave the board.
  bool MoveTileData(DataMoveDirection direction);
  bool CanMoveTileDatas(DataMoveDirection direction) const;

  GameCore::TileList TilesOf(const GameCore::TileTowerData& tower) const;
  // One tower with its tiles. Refused where the tower or one of the tiles has no free place.
  bool MoveTowerAndTiles(Position position, DataMoveDirection direction);

  // isGrid: of a cell, of which there is one more than places for tiles in each direction.
  bool PositionInReasonableRange(int x, int y, bool isGrid) const;

 private:
  int EditedLayer() const { return _currentShowMaxZ - 1; }
  bool IsInside(Position position, GameCore::TileSize size) const;
  GameCore::TileData* FindTile(Position position, int z) const;
  bool CanMoveTowerAndTiles(Position position, Position target) const;
  void MoveTowerData(Position from, Position delta);
  void MoveGridData(Position from, Position delta);
  void RenumberDebuffs(int first);

  int _currentShowMaxZ = ShowAllZIndex;
};

}  // namespace Tools
