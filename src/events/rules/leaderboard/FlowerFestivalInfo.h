#pragma once

#include "events/rules/engine/DefaultInfo.h"

namespace Events {

// Joining opens a period of the player's own, which may outlast the calendar's window.
class FlowerFestivalInfo : public DefaultInfo {
 public:
  FlowerFestivalInfo(ActivityMeta meta, WindowedSystem& rules)
      : DefaultInfo(std::move(meta), rules, {.IsResumable = true, .TickNeedsLoopId = false}) {}

  Foundation::DateTime GetActivityEndTime() const override;

 protected:
  bool IsOver(const Foundation::DateTime& now) const override;
  void OnJoin() override;
};

}  // namespace Events
