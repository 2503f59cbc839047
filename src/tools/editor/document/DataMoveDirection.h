/*
 * Turns a direction into a step of one cell or into its opposite, also at compile time. Up lowers
 * Y, so it gives {0, -1}, and its reverse, Down, gives {0, 1}.
 */
#pragma once

#include "game/core/board/GridPosition.h"

namespace Tools {

enum class DataMoveDirection { Up = 0, Left = 1, Down = 2, Right = 3 };

// One step on the board, whose rows count downwards.
constexpr GameCore::GridPosition GetDeltaXYByDirection(DataMoveDirection direction) {
  switch (direction) {
    case DataMoveDirection::Up: return {0, -1};
    case DataMoveDirection::Left: return {-1, 0};
    case DataMoveDirection::Down: return {0, 1};
    case DataMoveDirection::Right: return {1, 0};
  }
  // Only a number cast to the enum that is none of the four gets here.
  return {};
}

constexpr DataMoveDirection ReverseDirection(DataMoveDirection direction) {
  switch (direction) {
    case DataMoveDirection::Up: return DataMoveDirection::Down;
    case DataMoveDirection::Left: return DataMoveDirection::Right;
    case DataMoveDirection::Down: return DataMoveDirection::Up;
    case DataMoveDirection::Right: return DataMoveDirection::Left;
  }
  return DataMoveDirection::Up;
}

}  // namespace Tools
