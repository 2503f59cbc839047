#pragma once

#include "player/config/BotStrategyRow.h"

namespace Player {

// A row of "config_server_golden_cup_bot_strategy", which no feature reads any more.
struct ConfigServerGoldenCupBotStrategyRawMeta : BotStrategyRow<ConfigServerGoldenCupBotStrategyRawMeta> {};

}  // namespace Player
