/*
 * Lets a caller try a revive with a chosen prop and read the revive count.
 */
#pragma once

#include "game/core/record/ClickResults.h"

namespace GameCore {

class IReviveViewService {
 public:
  virtual ~IReviveViewService() = default;
  virtual ReviveResult TryRevive(Player::AssetEnum prop) = 0;
  virtual int GetReviveCount() const = 0;
};

}  // namespace GameCore
