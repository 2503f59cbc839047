#pragma once

#include <optional>
#include <vector>

#include "events/rules/engine/ActivityHooks.h"
#include "events/rules/engine/ActivityRankingBotController.h"
#include "events/rules/engine/DefaultTaskReward.h"
#include "events/rules/engine/WindowedSystem.h"
#include "events/rules/leaderboard/LeaderboardPlayer.h"
#include "player/events/ISystemDebug.h"
#include "player/events/ISystemUpdate.h"
#include "player/events/records/ActivityRankingUserInfo.h"

namespace Events {

// An event whose won levels give something to collect and that ranks the player among simulated competitors. The first
// win joins and is paid a reward; the place at the end is paid another.
class LeaderboardSystem : public WindowedSystem,
                          public Player::ISystemUpdate,
                          public Player::ISystemDebug,
                          public ILevelPassUpdate,
                          public IOpenActivityPopupUpdate,
                          public IBackToHomeUpdate {
 public:
  using WindowedSystem::WindowedSystem;

  // What "claim_reward" is asked for.
  static constexpr int JoinTaskID = 0;
  static constexpr int RankTaskID = 1;

  // As of the last update; the first place first.
  const std::vector<LeaderboardPlayer>& GetAllPlayers() const { return _allPlayers; }
  int GetCupCount() const { return LoadUserInfo().UserItem; }  // of the player
  int GetCurrentRank() const { return _currentRank; }          // from 0; -1 before the first ranking

  const DefaultTaskReward& GetJoinReward() const { return *_joinReward; }
  const std::vector<DefaultTaskReward>& GetRankRewards() const { return _rankRewards; }  // of the places from the first
  const DefaultTaskReward& GetCurrentRankReward() const;  // holds nothing for a place without one
  int GetLevelAtEndActivity() const;                      // that the player had reached when the event last ended

  void Init() override;
  int GetUnclaimedRewardCount() override;
  bool ClaimReward(int taskId, int index) override;
  void ClearAllInfo() override;
  void AddItemNumber(int number) override;
  void OnInfoUpdated() override;
  bool CanResume() const override;  // while the place is not paid

  void UpdateByLevelPass(const Player::LevelPassUpdateModel& model) override;
  void UpdateByOpenActivityPopup(Player::ActivityType type) override;
  void UpdateByBackToHome() override;

  float GetDifficulty() const override { return _bots->GetBotDifficulty(); }
  Engine::Value::Object GetUniqueFields() const override { return {{"rank", _currentRank + 1}}; }

 protected:
  virtual int CountItems(const Player::LevelPassUpdateModel& model) const = 0;  // that the won level gives
  virtual std::optional<Player::Reward2> GetDefaultJoinReward() const = 0;      // when the table has none

  virtual Player::ActivityRankingUserInfo LoadUserInfo() const = 0;
  virtual void RecordUserInfo(const Player::ActivityRankingUserInfo& info) = 0;

 private:
  void ReadRewards();
  void UpdateLevelCost();
  void Restart();  // with a new field of competitors
  void UpdateAll();
  void UpdateRank();
  void UpdateTasks();
  bool Complete(int taskId);  // answers whether it was open

  std::optional<BaseActivityReporter> _reporter;
  std::optional<ActivityRankingBotController> _bots;
  std::optional<DefaultTaskReward> _joinReward;
  std::optional<DefaultTaskReward> _noReward;
  std::vector<DefaultTaskReward> _rankRewards;
  std::vector<LeaderboardPlayer> _allPlayers;
  int _currentRank = -1;
};

}  // namespace Events
