#include "player/attributes/LevelAttr.h"

#include "player/config/ServerConfig.h"

namespace Player {

double LevelAttr::MaxContinueWinCount() { return ServerConfig::GameIntValue("max_continue_win_count", 3); }

}  // namespace Player
