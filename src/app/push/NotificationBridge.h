#pragma once

#include <optional>
#include <string>

#include "app/push/LocalPushInfo.h"
#include "engine/device/Notifications.h"
#include "foundation/data/DateTime.h"

namespace App {

// What most notifications leave as it is.
struct NotificationOptions {
  std::optional<int> BadgeNumber;
  bool Reschedule = false;
  std::string ChannelId = LocalPushConst::ChannelId;
  std::string SmallIcon;
  std::string LargeIcon;
};

// The phone's notifications, known by the minute in which they are delivered: a later run can cancel them.
class NotificationBridge {
 public:
  void Init(Engine::Action finished);

  int GetPermissionCode();
  void SendNotification(const std::string& title, const std::string& body, const Foundation::DateTime& deliveryTime,
                        const std::string& data, const NotificationOptions& options = {});
  void CancelNotificationByTime(const Foundation::DateTime& deliveryTime);
  void CancelAllNotifications();
  // The one from which the game was opened.
  std::optional<Engine::LocalNotification> GetLastNotification() const;

  static int GeneratePushItemUID(const Foundation::DateTime& time);

 private:
  bool IsReady() const;

  bool _isCreated = false;  // nothing is planned, cancelled or answered before
};

}  // namespace App
