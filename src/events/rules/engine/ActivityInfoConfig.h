#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "events/rules/engine/ActivitySystem.h"

namespace Events {

struct Activity {
  Player::ActivityType Type;
  std::function<std::unique_ptr<ActivitySystem>(ActivityMeta meta)> MakeSystem;  // gives the event its record first
  bool IsOptional = false;                                                       // without a row there is no such event
};

// The live events of the game, in the order in which they start and are told what happens.
class ActivityInfoConfig {
 public:
  static const std::vector<Activity>& GetActivities();
};

}  // namespace Events
