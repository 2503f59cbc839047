/*
 * Stores a ranking event's bots, the player's own values and the period that began when the player
 * joined.
 */
#pragma once

#include <optional>

#include "player/events/records/ActivityRankingUserInfo.h"
#include "player/events/records/ActivityStateTimeRecord.h"
#include "player/events/records/LeaderboardRecord.h"

namespace Player {

class FlowerFestivalRecord : public LeaderboardRecord {
 public:
  ActivityRankingUserInfo UserInfo;
  std::optional<ActivityStateTimeRecord> StateTimeRecord;  // the player's own period; stays until the next one begins

  void Clear() override {
    LeaderboardRecord::Clear();
    // Puts UserCostBeforeSystem back to -1, not 0, so the starting effort counts as not taken yet.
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
