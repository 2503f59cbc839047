#pragma once

#include "player/config/ClientConfig.h"

namespace Home {

struct PreGameConfig {
  // Whether boosters are offered before a level.
  static bool Switch() { return Player::ClientConfig::GameBoolValue("pre_game_popup_switch", false); }
  // Whether those of the last level are chosen already.
  static bool AutoSelect() { return Player::ClientConfig::GameBoolValue("pre_prop_auto_select", false); }
};

}  // namespace Home
