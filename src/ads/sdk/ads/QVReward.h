#pragma once

#include <string>

namespace Ads {

// What the network says that the player has earned. The game decides itself what it gives.
struct QVReward {
  std::string Label;
  int Amount = 0;

  bool IsValid() const { return !Label.empty() && Amount > 0; }
  std::string ToString() const { return "Reward: " + std::to_string(Amount) + " " + Label; }
};

}  // namespace Ads
