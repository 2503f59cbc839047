#pragma once

#include "events/rules/leaderboard/LeaderboardSystem.h"

namespace Events {

// Won levels give cups, more for harder ones.
class GoldenCupSystem : public LeaderboardSystem {
 public:
  explicit GoldenCupSystem(ActivityMeta meta);

 protected:
  int CountItems(const Player::LevelPassUpdateModel& model) const override;
  std::optional<Player::Reward2> GetDefaultJoinReward() const override;

  // The record keeps them as values of tasks.
  Player::ActivityRankingUserInfo LoadUserInfo() const override;
  void RecordUserInfo(const Player::ActivityRankingUserInfo& info) override;

 private:
  static constexpr int CurUserTaskID = 2;     // the cups
  static constexpr int BotTaskID = 3;         // effort since the counting began
  static constexpr int BotDefaultTaskID = 4;  // effort before it

  DefaultInfo _info;
};

}  // namespace Events
