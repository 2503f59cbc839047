#pragma once

#include "player/config/KeyedRow.h"

namespace Player {

// Base of the rows that tell how fast a simulated competitor is.
template <class Row>
struct BotStrategyRow : KeyedRow<Row> {
  int BotUserId = 0;
  int InitialValue = 0;
  int TargetCost = 0;  // the player's effort since the event's last window from which on it is slow
  // Points in a minute.
  float NormalV = 0;
  float QuickV = 0;  // when the player is not behind
  float VerySlowV = 0;
  float SlowV = 0;  // when the player is not behind

  static void Describe(Engine::TypeBuilder<Row>& row) {
    row.Member("BotUserId", &Row::BotUserId).Key();
    row.Member("InitialValue", &Row::InitialValue);
    row.Member("TargetCost", &Row::TargetCost);
    row.Member("NormalV", &Row::NormalV);
    row.Member("QuickV", &Row::QuickV);
    row.Member("VerySlowV", &Row::VerySlowV);
    row.Member("SlowV", &Row::SlowV);
  }
};

}  // namespace Player
