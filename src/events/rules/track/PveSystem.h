#pragma once

#include <optional>
#include <vector>

#include "events/rules/engine/ActivityHooks.h"
#include "events/rules/engine/WindowedSystem.h"
#include "events/rules/track/PveTask.h"
#include "player/events/ISystemDebug.h"
#include "player/events/ISystemUpdate.h"

namespace Events {

// An event that is a ladder of stages. Won levels give items; each stage in turn takes as many as it requires and then
// offers its rewards. The player is in it as soon as its window opens.
class PveSystem : public WindowedSystem,
                  public Player::IPveSystem,
                  public Player::ISystemUpdate,
                  public Player::ISystemDebug,
                  public ILevelPassUpdate {
 public:
  using WindowedSystem::WindowedSystem;

  // From the first stage on; none before the player has joined.
  std::vector<const PveTask*> GetTasks() const;
  std::vector<const Player::IPveTask*> GetAllTasks() const override;
  const PveTask* GetCurrentTask() const override;      // the one that collects now, or the last; null without stages
  std::pair<int, int> GetCurrentTaskProgress() const;  // done, required
  bool AllTaskFinished() const;

  int GetLeftItemCount() const;   // not yet spent on stages
  int GetTotalKeysCount() const;  // gained since the window began
  virtual bool CanClaimIapReward() const { return false; }

  void Init() override;
  int GetUnclaimedRewardCount() override;
  bool ClaimReward(int taskId, int rewardId) override;
  void ClearAllInfo() override;
  void AddItemNumber(int number) override { AddItems(number); }
  void OnInfoUpdated() override;
  void OnLoopFinished() override;
  bool Restore(const Player::LoopInfo& window) override;
  std::optional<Player::LoopInfo> FindUnclaimedWindow() const override;

 protected:
  int GetMissingItemCount() const;  // for all open stages; 0 unless the event is running
  void AddItems(int number);

 private:
  int GetCurrentTaskId() const;
  void UpdateTasks();
  void Complete(const PveTask& task);
  void KeepWindow();
  void DropOldWindows();

  std::vector<PveTask> _tasks;  // by their ids
  std::optional<BaseActivityReporter> _reporter;
};

}  // namespace Events
