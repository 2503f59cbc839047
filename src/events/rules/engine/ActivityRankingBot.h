#pragma once

#include "player/config/ConfigServerActivityBotStrategyRawMeta.h"
#include "player/events/records/ActivityRankingBotInfo.h"

namespace Events {

// What the competitors know of the player.
struct ActivityRankingBotEnterModel {
  int UserCupNumber = 0;  // score
  int UserCost = 0;       // effort since the event's counting began
};

// How one simulated competitor scores: slower once the player has made much effort, faster while the player leads.
class ActivityRankingBot {
 public:
  ActivityRankingBot(const Player::ConfigServerActivityBotStrategyRawMeta& row, float difficulty)
      : _row(row), _difficulty(difficulty) {}

  int BotUserId() const { return _row.BotUserId; }
  int InitialValue() const { return _row.InitialValue; }

  // Lets the competitor score up to that time, in steps of so many minutes, each of which sees the score of the one
  // before. The first call only starts its clock.
  void UpdateInfo(Player::ActivityRankingBotInfo& info, const Foundation::DateTime& lastTime,
                  const ActivityRankingBotEnterModel& player, int stepMinutes) const;

 private:
  float GetSpeed(int score, const ActivityRankingBotEnterModel& player) const;  // per minute

  Player::ConfigServerActivityBotStrategyRawMeta _row;
  float _difficulty;
};

}  // namespace Events
