#pragma once

#include <optional>
#include <vector>

#include "events/rules/engine/ActivityHooks.h"
#include "events/rules/engine/ActivityRankingBotController.h"
#include "events/rules/engine/WindowedSystem.h"
#include "events/rules/race/WaterRaceClientData.h"
#include "player/config/ConfigServerActivityPvpRewardRawMeta.h"
#include "player/events/ISystemDebug.h"
#include "player/events/ISystemUpdate.h"
#include "player/events/records/WaterRaceRecord.h"

namespace Events {

// The race to a number of won levels against four simulated competitors. It is over when the player arrives or three
// others have; then another one can be joined for as long as the window is open.
class WaterRaceSystem : public WindowedSystem,
                        public Player::ISystemUpdate,
                        public Player::ISystemDebug,
                        public ILevelPassUpdate,
                        public IOpenActivityPopupUpdate,
                        public IBackToHomeUpdate {
 public:
  static constexpr int PlayerCount = 5;
  static constexpr int FinishPlayerCount = 3;  // others that end the race

  // What "claim_reward" is asked for.
  static constexpr int JoinTaskID = 0;
  static constexpr int FinishTaskID = 1;

  explicit WaterRaceSystem(ActivityMeta meta);

  const WaterRaceClientData& GetCurrentPlayer() const { return _racers.front(); }
  // In the order of the lanes, the player first. Each call gives the scores of the last one as LastScore. Empty when
  // competitors are missing.
  std::vector<WaterRaceClientData> GetAllPlayers();
  std::string GetFinishReward() const;  // reward text that the player has won
  bool NeedShowFlow() const;            // no popup of the race was open in the present state
  int GetMaxProgress() const { return _target; }

  void Init() override;
  int GetUnclaimedRewardCount() override { return GetCurrentPlayer().HasFinished() ? 1 : 0; }
  bool ClaimReward(int taskId, int index) override;
  void ClearAllInfo() override;
  void AddItemNumber(int number) override;
  void OnInfoUpdated() override;
  bool CanResume() const override;  // as long as it is undecided

  void UpdateByLevelPass(const Player::LevelPassUpdateModel& model) override;
  void UpdateByOpenActivityPopup(Player::ActivityType type) override;
  void UpdateByBackToHome() override;

  float GetDifficulty() const override { return _bots->GetBotDifficulty(); }
  Engine::Value::Object GetUniqueFields() const override { return {{"rank", GetCurrentPlayer().Rank}}; }

 private:
  void Join();
  bool Finish();  // answers whether the player has won something
  void Restart();
  void UpdateLevelCost();
  void UpdateCupBotAndRank();
  void UpdateCupBot();
  void UpdateScores();
  void UpdateRank();
  void CheckComplete();
  void RecordFinishTime(int racerId);
  std::string GetRankReward(int rank) const;

  DefaultInfo _info;
  int _target;
  std::vector<Player::ConfigServerActivityPvpRewardRawMeta> _rewards;
  std::optional<BaseActivityReporter> _reporter;
  std::optional<ActivityRankingBotController> _bots;
  std::vector<WaterRaceClientData> _racers;  // by their ids
};

}  // namespace Events
