#pragma once

#include "player/AssetEnum.h"

namespace GameCore {

struct RuleContext;

// What each prop does to the part once it has been taken from the player.
class PropHandlers {
 public:
  static void DoHandlePropClick(RuleContext& context, Player::AssetEnum prop, int targetCount);
};

}  // namespace GameCore
