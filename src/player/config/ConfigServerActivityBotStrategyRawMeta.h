#pragma once

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_server_activity_bot_strategy": how fast a simulated competitor of an event is.
struct ConfigServerActivityBotStrategyRawMeta : KeyedRow<ConfigServerActivityBotStrategyRawMeta> {
  int BotUserId = 0;
  int ActivityType = 0;
  int InitialValue = 0;
  int TargetCost = 0;
  float NormalV = 0;
  float QuickV = 0;
  float VerySlowV = 0;
  float SlowV = 0;

  static void Describe(Engine::TypeBuilder<ConfigServerActivityBotStrategyRawMeta>& row) {
    row.Member("BotUserId", &ConfigServerActivityBotStrategyRawMeta::BotUserId).Key();
    row.Member("ActivityType", &ConfigServerActivityBotStrategyRawMeta::ActivityType);
    row.Member("InitialValue", &ConfigServerActivityBotStrategyRawMeta::InitialValue);
    row.Member("TargetCost", &ConfigServerActivityBotStrategyRawMeta::TargetCost);
    row.Member("NormalV", &ConfigServerActivityBotStrategyRawMeta::NormalV);
    row.Member("QuickV", &ConfigServerActivityBotStrategyRawMeta::QuickV);
    row.Member("VerySlowV", &ConfigServerActivityBotStrategyRawMeta::VerySlowV);
    row.Member("SlowV", &ConfigServerActivityBotStrategyRawMeta::SlowV);
  }
};

}  // namespace Player
