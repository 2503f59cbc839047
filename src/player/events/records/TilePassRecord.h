#pragma once

#include "player/events/records/TaskTrackRecord.h"

namespace Player {

// Its items are keys.
class TilePassRecord : public TaskTrackRecord {
 public:
  bool TilePassPurchased = false;
  bool ListPopupAutoShowed = false;
  int PaidAhead = 0;  // passes that were paid when their window was over: for the next ones

  std::shared_ptr<TaskTrackRecord> Copy() const override { return std::make_shared<TilePassRecord>(*this); }
  bool IsPaid() const override { return TilePassPurchased; }

  void TakeOver(const TaskTrackRecord& other) override {
    TaskTrackRecord::TakeOver(other);
    PaidAhead = static_cast<const TilePassRecord&>(other).PaidAhead;
  }
  void Clear() override {
    TaskTrackRecord::Clear();
    TilePassPurchased = ListPopupAutoShowed = false;
  }

  template <class Form>
  void StoredForm(Form& form) {
    form(1, LeftItems);
    form(2, TotalItems);
    form(3, TilePassPurchased);
    form(4, ListPopupAutoShowed);
    form(5, KeptWindows);
    form(6, PaidAhead);
  }
};

}  // namespace Player
