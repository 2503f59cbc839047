#pragma once

#include "player/config/BotStrategyRow.h"

namespace Player {

// A row of "config_server_flower_festival_bot_strategy", which no feature reads any more.
struct ConfigServerFlowerFestivalBotStrategyRawMeta : BotStrategyRow<ConfigServerFlowerFestivalBotStrategyRawMeta> {};

}  // namespace Player
