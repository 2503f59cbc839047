#pragma once

#include <vector>

#include "player/AssetEnum.h"

namespace GameCore {

class IPropViewService {
 public:
  virtual ~IPropViewService() = default;
  virtual int GetPropUseCount(Player::AssetEnum prop) const = 0;  // in this part
  virtual bool CanUseProp(Player::AssetEnum prop) const = 0;
  virtual int GetPropLeftCount(Player::AssetEnum prop) const = 0;
  virtual bool IsUnlock(Player::AssetEnum prop) const = 0;
  virtual std::vector<Player::AssetEnum> GetInGameProps() const = 0;  // those of the prop bar
};

}  // namespace GameCore
