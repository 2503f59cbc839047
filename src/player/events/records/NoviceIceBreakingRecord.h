#pragma once

#include <optional>

#include "player/events/records/ActivityRecord.h"
#include "player/events/records/ActivityStateTimeRecord.h"

namespace Player {

class NoviceIceBreakingRecord : public ActivityRecord {
 public:
  int ShowIndex = 0;                                       // of the bundle on offer; -1 once one was bought
  std::optional<ActivityStateTimeRecord> StateTimeRecord;  // none between two offers

  void Clear() override {
    ActivityRecord::Clear();
    ShowIndex = 0;
    StateTimeRecord.reset();
  }

  template <class Form>
  void StoredForm(Form& form) {
    form(1, ShowIndex);
    form(2, StateTimeRecord);
  }
};

}  // namespace Player
