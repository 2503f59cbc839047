#pragma once

namespace GameCore {

// A place on the board in half-cells.
struct GridPosition {
  int X = 0;
  int Y = 0;
  bool operator==(const GridPosition&) const = default;
};

}  // namespace GameCore
