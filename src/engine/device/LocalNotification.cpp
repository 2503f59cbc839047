/*
 * Describes a notification for reading and writing, with its delivery time turned from
 * milliseconds into UTC text and back.
 */
#include "engine/device/LocalNotification.h"

#include <ctime>

namespace Engine {

namespace {

constexpr const char* TimeFormat = "%Y-%m-%dT%H:%M:%SZ";

std::string TimeOf(const LocalNotification& notification) {
  // Cuts off the milliseconds: 1709625600999 is written as "2024-03-05T08:00:00Z" and comes back
  // as 1709625600000.
  const time_t seconds = notification.DeliveryTime / 1000;
  std::tm parts{};
  gmtime_r(&seconds, &parts);
  char text[32];
  return {text, std::strftime(text, sizeof text, TimeFormat, &parts)};
}

void SetTime(LocalNotification& notification, const std::string& text) {
  std::tm parts{};
  // Text that does not fit the format leaves the time as it was. timegm takes the parts as UTC,
  // where mktime would shift them by the local zone.
  if (strptime(text.c_str(), TimeFormat, &parts)) notification.DeliveryTime = timegm(&parts) * int64_t{1000};
}

}  // namespace

void LocalNotification::Describe(TypeBuilder<LocalNotification>& type) {
  type.Member("Id", &LocalNotification::Id);
  type.Property("DeliveryTime", TimeOf, SetTime);
  type.Member("Title", &LocalNotification::Title);
  type.Member("Body", &LocalNotification::Body);
  type.Member("Channel", &LocalNotification::Channel);
  type.Member("Data", &LocalNotification::Data);
  type.Member("Badge", &LocalNotification::Badge);
  type.Member("SmallIcon", &LocalNotification::SmallIcon);
  type.Member("LargeIcon", &LocalNotification::LargeIcon);
  type.Member("IsRescheduled", &LocalNotification::IsRescheduled);
}

}  // namespace Engine
