#pragma once

#include <string>
#include <vector>

#include "events/rules/engine/ActivityRankingBot.h"
#include "player/events/ActivityType.h"

namespace Events {

// The field of simulated competitors of an event. Their names and scores lie in the event's record, a RankingRecord.
class ActivityRankingBotController {
 public:
  // Competitors that the record lacks are made. repeatJoinCount: which participation it is, for the difficulty.
  // most: of them; the others are left out.
  ActivityRankingBotController(Player::ActivityType type, int repeatJoinCount, size_t most = 1000);

  void UpdateBotInfos(const Foundation::DateTime& lastTime, const ActivityRankingBotEnterModel& player);
  std::vector<const Player::ActivityRankingBotInfo*> GetBotInfos() const;  // in the table's order
  float GetBotDifficulty() const { return _difficulty; }

 private:
  void MakeMissingInfos();

  Player::ActivityType _type;
  std::string _word;  // with which the names of the event's settings begin
  float _difficulty;
  std::vector<ActivityRankingBot> _bots;
};

}  // namespace Events
