#pragma once

#include "events/rules/engine/ActivityInfo.h"

namespace Events {

// Its countdown runs to the end of the bundle on offer.
class NoviceIceBreakingInfo : public ActivityInfo {
 public:
  using ActivityInfo::ActivityInfo;
  Foundation::DateTime GetActivityEndTime() const override;
};

}  // namespace Events
