#pragma once

#include "player/config/BotStrategyRow.h"

namespace Player {

// A row of "config_server_activity_bot_strategy": a competitor of an event.
struct ConfigServerActivityBotStrategyRawMeta : BotStrategyRow<ConfigServerActivityBotStrategyRawMeta> {
  int ActivityType = 0;

  static void Describe(Engine::TypeBuilder<ConfigServerActivityBotStrategyRawMeta>& row) {
    BotStrategyRow::Describe(row);
    row.Member("ActivityType", &ConfigServerActivityBotStrategyRawMeta::ActivityType);
  }
};

}  // namespace Player
