#pragma once

#include <cstdint>
#include <string>

#include "engine/base/Describe.h"

namespace Engine {

struct LocalNotification {
  int Id = 0;  // a later one of the same number replaces it
  std::string Title;
  std::string Body;
  std::string Channel;
  int64_t DeliveryTime = 0;  // milliseconds since 1970 UTC; whole seconds in files, as "2024-03-05T08:00:00Z"
  std::string Data;          // handed back when the game is opened from it
  int Badge = 0;
  std::string SmallIcon;  // empty: the game's own
  std::string LargeIcon;
  bool IsRescheduled = false;  // survives a restart of the phone

  static void Describe(TypeBuilder<LocalNotification>& type);
};

}  // namespace Engine
