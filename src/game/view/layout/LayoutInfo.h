#pragma once

#include "engine/base/Vec2.h"

namespace GameCore {
class LevelPlayData;
class TileData;
struct TileTowerData;
}  // namespace GameCore

namespace GameView {

// Where the tiles of one board lie, for the space that the screen has for it. Cells are half a tile wide; the tiles'
// rows count downwards. World units around the board's middle.
class LayoutInfo {
 public:
  // Boards between these sizes fill the space; smaller ones do not grow further. Cells.
  static constexpr int MinWidth = 14;
  static constexpr int MaxWidth = 18;
  static constexpr int MinHeight = 16;
  static constexpr int MaxHeight = 20;
  static constexpr Engine::Vec2 TileViewSize{1.48f, 1.8f};  // of a tile at scale 1

  LayoutInfo(const GameCore::LevelPlayData& board, Engine::Vec2 space);

  int LevelWidth() const { return _levelWidth; }  // cells
  int LevelHeight() const { return _levelHeight; }
  Engine::Vec2 LevelSize() const { return _levelSize; }  // the part of the space that is used
  float GridWidth() const { return _gridWidth; }         // of a cell
  float StackShift() const { return _stackShift; }       // between two tiles of a tower
  float CenterShift() const { return _centerShift; }     // upwards, to make room for a tower

  Engine::Vec2 GetTileCenterPointForPosition(int x, int y) const;

 private:
  // The tower that reaches down furthest; null when none reaches below the board.
  const GameCore::TileTowerData* FitWidth(const GameCore::LevelPlayData& board, Engine::Vec2 space);
  float ShiftFor(const GameCore::TileTowerData& tower, float spaceHeight) const;

  int _levelWidth;
  int _levelHeight;
  Engine::Vec2 _center;  // the cell in the middle
  Engine::Vec2 _levelSize;
  float _gridWidth = 0;
  float _stackShift = 0;
  float _centerShift = 0;
};

}  // namespace GameView
