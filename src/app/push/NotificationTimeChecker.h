#pragma once

#include "foundation/data/DateTime.h"

namespace App {

// The quiet hours, in which no notification comes.
class NotificationTimeChecker {
 public:
  struct Hours {
    int Start = 22;
    int End = 8;
  };

  Hours GetLimitedTime();
  bool IsInValidTime(const Foundation::DateTime& time);  // within the quiet hours, the first and the last included

 private:
  int _startTime = -1;  // until the settings were read
  int _endTime = -1;
};

}  // namespace App
