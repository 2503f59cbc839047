#pragma once

#include "events/rules/engine/ActivityMeta.h"
#include "player/events/IInfo.h"

namespace Events {

// The state of an event that runs for as long as it is switched on.
class ActivityInfo : public Player::IInfo {
 public:
  explicit ActivityInfo(ActivityMeta meta) : _meta(std::move(meta)) {}

  const ActivityMeta& GetMeta() const { return _meta; }
  Player::ActivityType GetType() const { return _meta.Type(); }

  bool SwitchOn() const override { return _meta.SwitchOn(); }
  Player::ActivityState GetState() const override {
    return SwitchOn() ? Player::ActivityState::Active : Player::ActivityState::NotEnable;
  }

 private:
  ActivityMeta _meta;
};

}  // namespace Events
