#pragma once

#include <optional>

#include "app/push/LocalPushInfo.h"

namespace App {

// One notification for the minute in which all lives are back. It moves with them.
class LifeNotificationCreator {
 public:
  static void Init();  // once; it follows the lives from then on

 private:
  static void CheckToHandleLifeNotification();
  static std::optional<LocalPushInfo> GetPushInfo(int leftSeconds);
  static void AddLocalPush(const LocalPushInfo& info);
  static void RemoveLastLocalPush();
};

}  // namespace App
