#pragma once

#include <map>
#include <vector>

#include "events/entrance/ActivityEntranceLocation.h"
#include "player/events/ActivityType.h"

namespace Events {

// Which events have an icon on the home screen, and in which order: the table "config_client_activity_entrance".
class ActivityEntranceController {
 public:
  ActivityEntranceController();  // throws when the table names a location that there is not

  // Those that the player can meet at present, the first one first.
  std::vector<Player::ActivityType> GetActivities(ActivityEntranceLocation location) const;

 private:
  std::map<ActivityEntranceLocation, std::multimap<int, Player::ActivityType>> _types;  // by location and priority
};

}  // namespace Events
