#pragma once

#include <vector>

#include "player/events/records/ActivityRankingUserInfo.h"
#include "player/events/records/RankingRecord.h"

namespace Player {

// Racers have the ids 0 for the player and 1 to 4 for the competitors; the lists are by racer id.
class WaterRaceRecord : public RankingRecord {
 public:
  ActivityRankingUserInfo UserInfo;
  std::vector<float> LastScores;  // as the screen showed them last
  bool HaveShown = false;         // a popup of the race was open in the present state
  std::vector<int> RandomIndex;   // lane to racer id
  std::vector<Foundation::DateTime> FinishTimeList;

  void Clear() override {
    RankingRecord::Clear();
    UserInfo = {};
    LastScores.clear();
    HaveShown = false;
    RandomIndex.clear();
    FinishTimeList.clear();
  }

  template <class Form>
  void StoredForm(Form& form) {
    form(1, BotInfos);
    form(2, UserInfo);
    form(3, LastScores);
    form(4, HaveShown);
    form(5, RandomIndex);
    form(6, FinishTimeList);
  }
};

}  // namespace Player
