#pragma once

#include "player/Ferrule.h"

namespace Tools {

// Who plays for the tools. The program gives each tool a folder of its own for it, so that nobody's progress counts.
struct ToolPlayer {
  static void UnlockProps() { Player::Ferrule::DoAction("level_jump", 100); }
  // Lives for a day, and as many props as anyone may want to try.
  static void FillBag() {
    Player::Ferrule::DoAction("gain_reward", std::string("300_1440;502_50;503_50;505_50;508_50;515_50"));
  }
};

}  // namespace Tools
