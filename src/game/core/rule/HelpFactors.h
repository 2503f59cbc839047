#pragma once

#include <vector>

namespace GameCore {

// Factors, in per cent, of the chance that the game helps the player.

// parameters: for the beginning, the middle and the end of a part.
inline int GetProgressFactor(const std::vector<int>& parameters, int progress) {
  return parameters.at(progress <= 30 ? 0 : progress <= 60 ? 1 : 2);
}

// parameters: by the number of tiles in the bar.
inline int GetBagFactor(const std::vector<int>& parameters, int bagTiles) {
  return bagTiles < static_cast<int>(parameters.size()) ? parameters[bagTiles] : 100;
}

}  // namespace GameCore
