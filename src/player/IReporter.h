#pragma once

#include <string>

#include "engine/base/Provided.h"

namespace Player {

// Told what the player gets and spends. Set before the launch modules run; until then actions that report fail.
class IReporter : public Engine::Provided<IReporter> {
 public:
  // rewardId: -1 when the gain belongs to no reward. source: where in the game it happened; empty when nobody said.
  virtual void asset_get(int /*assetId*/, const std::string& /*assetName*/, int /*rewardId*/, int /*count*/,
                         const std::string& /*source*/ = "") {}
  virtual void asset_use(int /*assetId*/, const std::string& /*assetName*/, int /*count*/,
                         const std::string& /*source*/ = "") {}
};

}  // namespace Player
