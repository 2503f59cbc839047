/*
 * Hands notifications to the phone and takes them back, with an id worked out from the delivery
 * minute instead of a stored one. Sending, cancelling and asking for the opened notification pass
 * through IsReady, which logs an error and refuses until Init or GetPermissionCode has run.
 */
#include "app/push/NotificationBridge.h"

#include <cstdlib>

#include "app/push/LocalPushHandler.h"
#include "foundation/data/DateTimeUtils.h"

namespace App {

using Engine::Notifications;
using Foundation::DateTime;

void NotificationBridge::Init(Engine::Action finished) {
  // Set before Start, so that a callback run from within it already passes IsReady.
  _isCreated = true;
  Notifications::Current().Start(LocalPushConst::ChannelId, "Default Game Channel", "Generic notifications",
                                 std::move(finished));
}

int NotificationBridge::GetPermissionCode() {
  _isCreated = true;
  return static_cast<int>(Notifications::Current().Permission());
}

bool NotificationBridge::IsReady() const {
  if (!_isCreated) LocalPushHandler::LogError("Not initialized");
  return _isCreated;
}

void NotificationBridge::SendNotification(const std::string& title, const std::string& body,
                                          const DateTime& deliveryTime, const std::string& data,
                                          const NotificationOptions& options) {
  if (!IsReady()) return;
  Notifications& phone = Notifications::Current();
  auto notification = phone.Create();
  if (!notification) return LocalPushHandler::LogError("CreateNotification fail");
  // CancelNotificationByTime works out the same number from the same minute. Two notifications for
  // one minute therefore share an id.
  notification->Id = GeneratePushItemUID(deliveryTime);
  notification->Title = title;
  notification->Body = body;
  notification->Channel = options.ChannelId.empty() ? LocalPushConst::ChannelId : options.ChannelId;
  // The delivery time is local while Unix time counts in UTC, so it is converted first: 10:00 in a
  // zone two hours ahead goes out as 08:00 UTC.
  notification->DeliveryTime = Foundation::DateTimeUtils::DateTimeToUnixMs(deliveryTime.ToUniversalTime());
  notification->SmallIcon = options.SmallIcon;
  notification->LargeIcon = options.LargeIcon;
  notification->Data = data;
  // Without a number the badge stays as Create has set it.
  if (options.BadgeNumber) notification->Badge = *options.BadgeNumber;
  notification->IsRescheduled = options.Reschedule || phone.ReschedulesAfterClearing();
  phone.Schedule(*notification);
}

void NotificationBridge::CancelNotificationByTime(const DateTime& deliveryTime) {
  if (IsReady()) Notifications::Current().Cancel(GeneratePushItemUID(deliveryTime));
}

void NotificationBridge::CancelAllNotifications() {
  if (IsReady()) Notifications::Current().CancelAll();
}

std::optional<Engine::LocalNotification> NotificationBridge::GetLastNotification() const {
  return IsReady() ? Notifications::Current().Opened() : std::nullopt;
}

// Earlier versions have planned by the same numbers.
int NotificationBridge::GeneratePushItemUID(const DateTime& time) {
  // Two hashes run side by side, one over the characters at even places and one over those at odd
  // places. Each step multiplies by 33 and then XORs the character: a leading '2', which is 50,
  // turns 5381 into 177573 and then 177559. The arithmetic is unsigned, so overflow wraps in a
  // defined way. A change to the constants or the time format would give other ids, and
  // notifications already planned could no longer be cancelled.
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
