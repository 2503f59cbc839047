#pragma once

#include "events/rules/engine/ActivityInfo.h"

namespace Events {

// Its countdown runs to the end of the survey behind the icon.
class UserSurveyInfo : public ActivityInfo {
 public:
  using ActivityInfo::ActivityInfo;

  Foundation::DateTime GetActivityEndTime() const override { return _endTime; }
  void SetActivityEndTime(const Foundation::DateTime& time) { _endTime = time; }

 private:
  Foundation::DateTime _endTime;
};

}  // namespace Events
