#pragma once

#include "player/AssetEnum.h"

namespace GameCore {

class PropReportHelper {
 public:
  // Reports a prop that is about to be taken from the player.
  static void PropUse(Player::AssetEnum prop);
};

}  // namespace GameCore
