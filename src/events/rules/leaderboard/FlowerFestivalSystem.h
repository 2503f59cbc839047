/*
 * Adapts the leaderboard event through the hooks of LeaderboardSystem: the base adds what
 * CountItems gives for a won level to the info that LoadUserInfo returns, and stores it with
 * RecordUserInfo.
 */
#pragma once

#include "events/rules/leaderboard/FlowerFestivalInfo.h"
#include "events/rules/leaderboard/LeaderboardSystem.h"
#include "player/events/ISystemResourceRemain.h"

namespace Events {

// Won levels give the flowers that were among their tiles, more for harder ones.
class FlowerFestivalSystem : public LeaderboardSystem, public Player::ISystemResourceRemain {
 public:
  explicit FlowerFestivalSystem(ActivityMeta meta);

  bool CanCollect() override;
  bool IsCollectTileId(int tileId) override;
  int GetTileMultiplier(int levelType) override;

 protected:
  int CountItems(const Player::LevelPassUpdateModel& model) const override;
  std::optional<Player::Reward2> GetDefaultJoinReward() const override;
  // The base loads, changes and stores the info as a whole, so each field written must come back
  // from here.
  Player::ActivityRankingUserInfo LoadUserInfo() const override;
  void RecordUserInfo(const Player::ActivityRankingUserInfo& info) override;

 private:
  FlowerFestivalInfo _info;
  std::vector<int> _collectTileIds;
};

}  // namespace Events
