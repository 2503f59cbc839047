#pragma once

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_server_golden_cup_bot_strategy": an older form of a competitor's speeds.
struct ConfigServerGoldenCupBotStrategyRawMeta : KeyedRow<ConfigServerGoldenCupBotStrategyRawMeta> {
  int BotUserId = 0;
  int InitialValue = 0;
  int TargetCost = 0;
  float NormalV = 0;
  float QuickV = 0;
  float VerySlowV = 0;
  float SlowV = 0;

  static void Describe(Engine::TypeBuilder<ConfigServerGoldenCupBotStrategyRawMeta>& row) {
    row.Member("BotUserId", &ConfigServerGoldenCupBotStrategyRawMeta::BotUserId).Key();
    row.Member("InitialValue", &ConfigServerGoldenCupBotStrategyRawMeta::InitialValue);
    row.Member("TargetCost", &ConfigServerGoldenCupBotStrategyRawMeta::TargetCost);
    row.Member("NormalV", &ConfigServerGoldenCupBotStrategyRawMeta::NormalV);
    row.Member("QuickV", &ConfigServerGoldenCupBotStrategyRawMeta::QuickV);
    row.Member("VerySlowV", &ConfigServerGoldenCupBotStrategyRawMeta::VerySlowV);
    row.Member("SlowV", &ConfigServerGoldenCupBotStrategyRawMeta::SlowV);
  }
};

}  // namespace Player
