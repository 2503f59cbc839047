#pragma once

#include <string>

namespace GameView {

struct GamePlayerHelper {
  // The picture of an arrow, by the number of its direction in TileTowerData.
  static std::string GetArrowImageDirection(int direction) { return "Direction" + std::to_string(direction); }
};

}  // namespace GameView
