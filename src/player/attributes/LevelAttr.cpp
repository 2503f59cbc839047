#include "player/attributes/LevelAttr.h"

#include <algorithm>

#include "player/config/ServerConfig.h"

namespace Player {

double LevelAttr::MaxContinueWinCount() {
  return std::max(0, ServerConfig::GameIntValue("max_continue_win_count", 3));  // or no loss could be counted
}

}  // namespace Player
