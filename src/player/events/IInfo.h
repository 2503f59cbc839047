#pragma once

#include <optional>

#include "engine/base/Delegate.h"
#include "player/events/ActivityState.h"
#include "player/events/LoopInfo.h"

namespace Player {

// Where one live event stands.
class IInfo {
 public:
  virtual ~IInfo() = default;
  virtual ActivityState GetState() const { return ActivityState::NotEnable; }
  virtual bool SwitchOn() const { return false; }  // the player's level and the server's switch let it run
  virtual std::optional<LoopInfo> GetLoopInfo() const { return {}; }  // its window of the calendar
  // What its countdowns run to; in the past when there is nothing to count.
  virtual Foundation::DateTime GetActivityEndTime() const { return {}; }
  virtual int GetRepeatJoinCount() const { return 0; }  // which participation this is or the next will be, from 1
  virtual void AddUpdateCallback(Engine::Action /*updated*/) {}  // after each change of state
};

}  // namespace Player
