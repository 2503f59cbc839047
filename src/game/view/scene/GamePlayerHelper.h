#pragma once

#include <string>

namespace GameView {

// Names of the pictures for what boards only number.
struct GamePlayerHelper {
  // The picture of an arrow, by the number of its direction in TileTowerData.
  static std::string GetArrowImageDirection(int direction) { return "Direction" + std::to_string(direction); }
};

}  // namespace GameView
