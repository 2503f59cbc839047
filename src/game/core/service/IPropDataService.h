#pragma once

#include "player/AssetEnum.h"

namespace GameCore {

class IPropDataService {
 public:
  virtual ~IPropDataService() = default;
  virtual bool OnPropConsume(Player::AssetEnum prop) = 0;  // takes one from the player; false when there is none
  virtual void OnExtraSpaceWon() = 0;                      // takes none: an advert has paid for it
  virtual bool CanUseProp(Player::AssetEnum prop) const = 0;
};

}  // namespace GameCore
