#pragma once

#include "player/events/records/TaskTrackRecord.h"

namespace Player {

// Its items are tiles.
class BountyTreasureRecord : public TaskTrackRecord {
 public:
  template <class Form>
  void StoredForm(Form& form) {
    form(1, LeftItems);
    form(2, TotalItems);
  }
};

}  // namespace Player
