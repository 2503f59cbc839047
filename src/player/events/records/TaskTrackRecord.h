#pragma once

#include "player/events/records/DefaultActivityRecord.h"

namespace Player {

// What the events have in common whose stages are completed with collected items.
class TaskTrackRecord : public DefaultActivityRecord {
 public:
  int LeftItems = 0;   // not yet spent on stages
  int TotalItems = 0;  // gained since the window began
  // Windows that a wrong clock may have ended, as they were then.
  std::vector<std::shared_ptr<ActivityRecord>> KeptWindows;

  virtual std::shared_ptr<TaskTrackRecord> Copy() const = 0;
  virtual bool IsPaid() const { return false; }  // the player has bought more in this window

  // What does not belong to a window, from the record of another one.
  virtual void TakeOver(const TaskTrackRecord& other) {
    FinishedInfos = other.FinishedInfos;
    KeptWindows = other.KeptWindows;
  }
  void ChangeItemCount(int change) {
    if (change > 0) TotalItems += change;
    LeftItems += change;
  }

  void Clear() override {
    DefaultActivityRecord::Clear();
    LeftItems = TotalItems = 0;
  }
};

}  // namespace Player
