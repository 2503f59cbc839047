#pragma once

#include <optional>
#include <string>

#include "engine/device/Notifications.h"
#include "foundation/data/DateTime.h"

namespace App {

// The phone's notifications, known by the minute in which they are delivered: a later run can cancel them.
class NotificationBridge {
 public:
  void Init(Engine::Action finished);

  int GetPermissionCode() const { return static_cast<int>(Engine::Notifications::Current().Permission()); }
  void SendNotification(const std::string& title, const std::string& body, const Foundation::DateTime& deliveryTime,
                        const std::string& data);
  void CancelNotificationByTime(const Foundation::DateTime& deliveryTime);
  // The one from which the game was opened.
  std::optional<Engine::LocalNotification> GetLastNotification() const;

  static int GeneratePushItemUID(const Foundation::DateTime& time);
};

}  // namespace App
