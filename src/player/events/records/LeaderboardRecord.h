#pragma once

#include "player/events/records/RankingRecord.h"

namespace Player {

// What the events have in common that end with a table of ranks.
class LeaderboardRecord : public RankingRecord {
 public:
  int LevelAtEndActivity = 0;  // that the player had reached when the event last ended; outlives Clear
};

}  // namespace Player
