/*
 * Stores a ranking event's inherited bots and end level, adding no field of its own.
 */
#pragma once

#include "player/events/records/LeaderboardRecord.h"

namespace Player {

class GoldenCupRecord : public LeaderboardRecord {
 public:
  template <class Form>
  void StoredForm(Form& form) {
    form(1, BotInfos);
    form(2, LevelAtEndActivity);
  }
};

}  // namespace Player
