#pragma once

namespace Player {

// The player's own values in a ranking event.
struct ActivityRankingUserInfo {
  int UserItem = 0;               // the score
  int UserCostBeforeSystem = -1;  // effort of all levels when the event's counting began; -1: not taken yet
  int UserCost = -1;              // effort since then; not stored

  template <class Form>
  void StoredForm(Form& form) {
    form(1, UserItem);
    form(2, UserCostBeforeSystem);
  }
};

}  // namespace Player
