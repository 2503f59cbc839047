#pragma once

#include "engine/base/Delegate.h"
#include "player/events/ActivityType.h"

namespace App {

// The countdown to the end of a live event. The events nest theirs into the templates that have a place for it; look
// for it below that place, and do without where there is none.
class IActivityTimerView {
 public:
  virtual ~IActivityTimerView() = default;
  virtual void Init(Player::ActivityType type, Engine::Action finished) = 0;
  virtual void Release() = 0;  // when its owner hides
};

}  // namespace App
