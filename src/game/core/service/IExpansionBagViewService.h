#pragma once

#include "engine/base/Delegate.h"
#include "player/AssetEnum.h"

namespace GameCore {

class IExpansionBagViewService {
 public:
  virtual ~IExpansionBagViewService() = default;
  virtual int GetNowExpansionNum() const = 0;
  virtual void AddUsePropHandle(
      Engine::Delegate<void(Player::AssetEnum prop)> onUseProp) = 0;  // called when a slot is taken
};

}  // namespace GameCore
