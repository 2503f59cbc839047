#pragma once

#include "player/events/records/RankingRecord.h"

namespace Player {

class GoldenCupRecord : public RankingRecord {
 public:
  int LevelAtEndActivity = 0;  // that the player had reached when the event last ended

  template <class Form>
  void StoredForm(Form& form) {
    form(1, BotInfos);
    form(2, LevelAtEndActivity);
  }
};

}  // namespace Player
