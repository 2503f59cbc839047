#pragma once

#include <string>

#include "player/events/records/ActivityRecord.h"

namespace Player {

struct WeekendDealBuyRecord {
  bool HaveBought = false;    // in this window
  std::string ShowProductID;  // empty while none is chosen, and once it was bought

  template <class Form>
  void StoredForm(Form& form) {
    form(1, HaveBought);
    form(2, ShowProductID);
  }
};

class WeekendDealRecord : public ActivityRecord {
 public:
  WeekendDealBuyRecord BuyRecord;
  bool HaveShown = false;  // its popup was open in this window

  void Clear() override {
    ActivityRecord::Clear();
    BuyRecord = {};
    HaveShown = false;
  }

  template <class Form>
  void StoredForm(Form& form) {
    form(1, BuyRecord);
    form(2, HaveShown);
  }
};

}  // namespace Player
