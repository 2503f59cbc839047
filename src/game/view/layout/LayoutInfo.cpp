/*
 * Fits one board into a space and turns grid positions into places around its middle. The
 * constructor's order matters: FitWidth needs the clamped size, the grid comes from its result,
 * and ShiftFor needs the grid, the stack step and the centre.
 */
#include "game/view/layout/LayoutInfo.h"

#include <algorithm>
#include <cmath>

#include "game/core/board/LevelPlayData.h"

namespace GameView {

using Engine::Vec2;
using GameCore::TileTowerData;

LayoutInfo::LayoutInfo(const GameCore::LevelPlayData& board, Vec2 space) {
  // A tile is two steps wide from its X, hence the 2: tiles from 0 to 6 give a width of 8 and a
  // centre of 4.
  const int width = board.MaxX - board.MinX + 2;
  const int height = board.MaxY - board.MinY + 2;
  _levelWidth = std::clamp(width, MinWidth, MaxWidth);
  _levelHeight = std::clamp(height, MinHeight, MaxHeight);
  _center = {static_cast<float>(board.MinX + width / 2), static_cast<float>(board.MinY + height / 2)};

  const TileTowerData* tower = FitWidth(board, space);
  _gridWidth = _levelSize.X / static_cast<float>(_levelWidth);
  _stackShift = 2 * _gridWidth / 10;
  if (tower) _centerShift = ShiftFor(*tower, space.Y);
}

const TileTowerData* LayoutInfo::FitWidth(const GameCore::LevelPlayData& board, Vec2 space) {
  const float grid = space.X / static_cast<float>(_levelWidth);
  float needed = grid * static_cast<float>(_levelHeight) + (TileViewSize.Y - TileViewSize.X);
  const TileTowerData* lowest = nullptr;
  for (int x = 0; x < board.TowerDatas.Width(); ++x) {
    for (int y = 0; y < board.TowerDatas.Height(); ++y) {
      const TileTowerData* tower = board.TowerDatas.At(x, y);
      if (!tower || tower->Direction != TileTowerData::DirectionDown) continue;
      const float need =
          grid * static_cast<float>(tower->Y + 1) + 2 * grid / 10 * static_cast<float>(tower->CurTilesCount);
      if (need <= needed) continue;
      needed = need;
      lowest = tower;
    }
  }
  // Too little height narrows the board in proportion: a space of 8 by 10 that needs 12.5 gives a
  // width of 6.4.
  _levelSize = {space.Y < needed ? space.X * space.Y / needed : space.X, space.Y};
  return lowest;
}

float LayoutInfo::ShiftFor(const TileTowerData& tower, float spaceHeight) const {
  // Half a tile, the way from the centre, and the stack. With grid 1, centre 5 and a tower of 15
  // tiles at Y 9 this is 1 + 5 + 3 = 9; in a space 16 high the board rises by 1.
  const float reach = _gridWidth + std::abs(_gridWidth * (_center.Y - static_cast<float>(tower.Y + 1))) +
                      _stackShift * static_cast<float>(tower.CurTilesCount);
  return std::max(reach - spaceHeight * 0.5f, 0.0f);
}

Vec2 LayoutInfo::GetTileCenterPointForPosition(int x, int y) const {
  // Rows count downward, so y is turned round: with centre 4, 5 and grid 0.8, tile 0, 0 lies at
  // -2.4, 3.2 before the shift.
  return {(static_cast<float>(x + 1) - _center.X) * _gridWidth,
          _centerShift + _gridWidth * (_center.Y - static_cast<float>(y + 1))};
}

}  // namespace GameView
