#pragma once

#include <optional>

#include "player/events/records/ActivityRankingUserInfo.h"
#include "player/events/records/ActivityStateTimeRecord.h"
#include "player/events/records/RankingRecord.h"

namespace Player {

class FlowerFestivalRecord : public RankingRecord {
 public:
  ActivityRankingUserInfo UserInfo;
  std::optional<ActivityStateTimeRecord> StateTimeRecord;  // the player's own period; stays until the next one begins
  int LevelAtEndActivity = 0;

  void Clear() override {
    RankingRecord::Clear();
    UserInfo = {};
  }

  template <class Form>
  void StoredForm(Form& form) {
    form(1, BotInfos);
    form(2, UserInfo);
    form(3, StateTimeRecord);
    form(4, LevelAtEndActivity);
  }
};

}  // namespace Player
