#include "app/push/NotificationBridge.h"

#include <cstdlib>

#include "app/push/LocalPushInfo.h"
#include "foundation/data/DateTimeUtils.h"

namespace App {

using Engine::Notifications;
using Foundation::DateTime;

void NotificationBridge::Init(Engine::Action finished) {
  Notifications::Current().Start(LocalPushConst::ChannelId, "Default Game Channel", "Generic notifications",
                                 std::move(finished));
}

void NotificationBridge::SendNotification(const std::string& title, const std::string& body,
                                          const DateTime& deliveryTime, const std::string& data) {
  Engine::LocalNotification notification;
  notification.Id = GeneratePushItemUID(deliveryTime);
  notification.Title = title;
  notification.Body = body;
  notification.Channel = LocalPushConst::ChannelId;
  notification.DeliveryTime = Foundation::DateTimeUtils::DateTimeToUnixMs(deliveryTime.ToUniversalTime());
  notification.Data = data;
  Notifications::Current().Schedule(notification);
}

void NotificationBridge::CancelNotificationByTime(const DateTime& deliveryTime) {
  Notifications::Current().Cancel(GeneratePushItemUID(deliveryTime));
}

std::optional<Engine::LocalNotification> NotificationBridge::GetLastNotification() const {
  return Notifications::Current().Opened();
}

// Earlier versions have planned by the same numbers.
int NotificationBridge::GeneratePushItemUID(const DateTime& time) {
  uint32_t even = 5381;
  uint32_t odd = 5381;
  const std::string text = time.ToText("yyyyMMddHHmm");
  for (size_t i = 0; i < text.size(); ++i) {
    uint32_t& hash = i % 2 == 0 ? even : odd;
    hash = hash * 33 ^ static_cast<uint8_t>(text[i]);
  }
  return std::abs(static_cast<int32_t>(even + odd * 1566083941u));
}

}  // namespace App
