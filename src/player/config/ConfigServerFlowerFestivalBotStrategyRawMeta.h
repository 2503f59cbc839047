#pragma once

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_server_flower_festival_bot_strategy": an older form of a competitor's speeds.
struct ConfigServerFlowerFestivalBotStrategyRawMeta : KeyedRow<ConfigServerFlowerFestivalBotStrategyRawMeta> {
  int BotUserId = 0;
  int InitialValue = 0;
  int TargetCost = 0;
  float NormalV = 0;
  float QuickV = 0;
  float VerySlowV = 0;
  float SlowV = 0;

  static void Describe(Engine::TypeBuilder<ConfigServerFlowerFestivalBotStrategyRawMeta>& row) {
    row.Member("BotUserId", &ConfigServerFlowerFestivalBotStrategyRawMeta::BotUserId).Key();
    row.Member("InitialValue", &ConfigServerFlowerFestivalBotStrategyRawMeta::InitialValue);
    row.Member("TargetCost", &ConfigServerFlowerFestivalBotStrategyRawMeta::TargetCost);
    row.Member("NormalV", &ConfigServerFlowerFestivalBotStrategyRawMeta::NormalV);
    row.Member("QuickV", &ConfigServerFlowerFestivalBotStrategyRawMeta::QuickV);
    row.Member("VerySlowV", &ConfigServerFlowerFestivalBotStrategyRawMeta::VerySlowV);
    row.Member("SlowV", &ConfigServerFlowerFestivalBotStrategyRawMeta::SlowV);
  }
};

}  // namespace Player
