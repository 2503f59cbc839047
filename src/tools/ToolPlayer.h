#pragma once

#include "player/Ferrule.h"

namespace Tools {

// Who plays for the tools. The program gives each tool a folder of its own for it, so that nobody's progress counts.
struct ToolPlayer {
  static void UnlockProps() { Player::Ferrule::DoAction("level_jump", 100); }
};

}  // namespace Tools
