#pragma once

#include "player/events/records/TaskTrackRecord.h"

namespace Player {

// Its items are tiles. Every ladder has it that remembers no more than its stages.
class BountyTreasureRecord : public TaskTrackRecord {
 public:
  std::shared_ptr<TaskTrackRecord> Copy() const override { return std::make_shared<BountyTreasureRecord>(*this); }

  template <class Form>
  void StoredForm(Form& form) {
    form(1, LeftItems);
    form(2, TotalItems);
    form(3, KeptWindows);
  }
};

}  // namespace Player
