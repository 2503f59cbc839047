/*
 * Offers one call for each milestone, all of which pass through Report with a fixed event name;
 * only the reward milestone adds a reward type.
 */
#pragma once

#include <optional>
#include <string>

namespace Events {

// Declared only, because WindowedSystem.h itself includes this header.
class WindowedSystem;

// Reports the milestones of the player's way through an event to the collection server.
class BaseActivityReporter {
 public:
  explicit BaseActivityReporter(WindowedSystem& rules);

  void ReportActivityBegin(int taskIndex) const { Report("activity_begin", taskIndex); }
  void ReportActivityCompleteTask(int taskIndex) const { Report("activity_complete_task", taskIndex); }
  void ReportActivityGetReward(int taskIndex, int rewardType) const {
    Report("activity_get_reward", taskIndex, rewardType);
  }
  void ReportActivityEnd(int taskIndex) const { Report("activity_end", taskIndex); }
  void ReportActivityFinish(int taskIndex) const { Report("activity_finish", taskIndex); }
  void Report(const std::string& name, int taskIndex, std::optional<int> rewardType = {}) const;

 private:
  // Not owned: the rules must outlive the reporter.
  WindowedSystem& _rules;
  int _maxTaskIndex;
};

}  // namespace Events
