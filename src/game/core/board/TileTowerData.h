#pragma once

namespace GameCore {

// A stack of tiles on one position, of which only the top one is uncovered.
struct TileTowerData {
  // The way in which the stack is drawn, each layer one step further.
  static constexpr int DirectionUp = 0;
  static constexpr int DirectionLeft = 1;
  static constexpr int DirectionDown = 2;
  static constexpr int DirectionRight = 3;

  int X = 0;
  int Y = 0;
  int Direction = DirectionUp;
  int CurTilesCount = 0;  // of its tiles, those on the board
};

}  // namespace GameCore
