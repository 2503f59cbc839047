#pragma once

#include <string>

#include "framework/data/proto/StoredDateTime.h"

namespace Player {

// A simulated competitor of a ranking event.
struct ActivityRankingBotInfo {
  static Foundation::DateTime DefaultDate() { return {2000, 1, 1}; }  // before the first update

  int BotUserId = 0;
  std::string Name;
  float CupNumber = 0;
  Foundation::DateTime LastTime = DefaultDate();  // up to which the score is computed

  int GetCupNumber() const { return static_cast<int>(CupNumber); }

  template <class Form>
  void StoredForm(Form& form) {
    form(1, BotUserId);
    form(2, Name);
    form(3, CupNumber);
    form(4, LastTime);
  }
};

}  // namespace Player
