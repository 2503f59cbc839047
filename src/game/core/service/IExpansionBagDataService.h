/*
 * Lets the rules take an extra slot and lets the bar work out its size from the slots taken.
 */
#pragma once

#include "engine/base/Delegate.h"
#include "player/AssetEnum.h"

namespace GameCore {

// The extra slot of the bar.
class IExpansionBagDataService {
 public:
  using UsePropHandle = Engine::Delegate<void(Player::AssetEnum prop)>;

  virtual ~IExpansionBagDataService() = default;
  virtual void UsePropForExpansionBag(int count, Player::AssetEnum prop) = 0;
  // Slots taken so far, which add to the bar's limit.
  virtual int GetNowExpansionNum() const = 0;
  virtual void AddUsePropHandle(UsePropHandle onUseProp) = 0;
  virtual int GetCanExpansionMaxNum() const = 0;
};

}  // namespace GameCore
