#pragma once

#include <string>

namespace Player {

// Told what the player gets and spends.
class IReporter {
 public:
  virtual ~IReporter() = default;

  // rewardId: -1 when the gain belongs to no reward. source: where in the game it happened; empty when nobody said.
  virtual void asset_get(int assetId, const std::string& assetName, int rewardId, int count,
                         const std::string& source = "") = 0;
  virtual void asset_use(int assetId, const std::string& assetName, int count, const std::string& source = "") = 0;
};

}  // namespace Player
