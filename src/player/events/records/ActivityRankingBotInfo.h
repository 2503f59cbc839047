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

  // Whole points. Tables may hold speeds that lead beyond all numbers.
  int GetCupNumber() const {
    constexpr int most = 1'000'000'000;
    return CupNumber > -most && CupNumber < most ? static_cast<int>(CupNumber) : most;
  }

  template <class Form>
  void StoredForm(Form& form) {
    form(1, BotUserId);
    form(2, Name);
    form(3, CupNumber);
    form(4, LastTime);
  }
};

}  // namespace Player
