/*
 * Keeps the notification for full lives in step with the player's record. The seconds left to wait
 * decide: none left takes the planned one back, otherwise the delivery time is worked out from now
 * and compared with the one kept in the settings. That kept time is what ties the runs together,
 * since a later run cancels by it what an earlier one has planned.
 */
#include "app/push/LifeNotificationCreator.h"

#include "app/push/LocalPushHandler.h"
#include "foundation/data/ValueUtils.h"
#include "foundation/settings/QVPreferences.h"
#include "player/Ferrule.h"
#include "player/config/ClientConfig.h"

namespace App {

using Foundation::DateTime;
using Foundation::QVPreferences;

namespace {
constexpr const char* KeyLastFullLifeLocalPushTime = "KeyLastLifeFullLocalPushTime";
}

void LifeNotificationCreator::Init() {
  CheckToHandleLifeNotification();
  static const Engine::Action follow = &CheckToHandleLifeNotification;
  // Both calls get the same static Action, so the removal names the very observer that is added.
  Player::Ferrule::RemoveObserver("life.fullfill_waiting_second", follow);
  Player::Ferrule::AddObserver("life.fullfill_waiting_second", follow);
}

void LifeNotificationCreator::CheckToHandleLifeNotification() {
  const int left = Player::Ferrule::RootAttr().life.fullfill_waiting_second;
  if (left <= 0) return RemoveLastLocalPush();
  if (const auto info = GetPushInfo(left)) AddLocalPush(*info);
}

std::optional<LocalPushInfo> LifeNotificationCreator::GetPushInfo(int leftSeconds) {
  for (const auto* row : Player::ClientConfig::GetRawMetas<Player::ConfigClientPushRawMeta>()) {
    if (row->Type != Player::PushType::Life) continue;
    // The first row of the Life type wins; further ones are not looked at.
    return LocalPushInfo::CreatePushInfo(*row, DateTime::Now().AddSeconds(leftSeconds));
  }
  return std::nullopt;
}

void LifeNotificationCreator::AddLocalPush(const LocalPushInfo& info) {
  const std::string time = info.GetTimeInfo();
  // Compared to the minute, so a recount within it changes nothing: 1810 seconds left at 10:00:20
  // and 1809 at 10:00:21 both give 10:30.
  if (QVPreferences::GetString(KeyLastFullLifeLocalPushTime) == time) return;
  // Must come before the new time is stored, because it reads the old one to know what to cancel.
  RemoveLastLocalPush();
  LocalPushHandler::SendNotification(info.Title, info.Body, info.DeliveryTime, info.GetExtraData());
  QVPreferences::SetString(KeyLastFullLifeLocalPushTime, time);
  LocalPushHandler::ReportLocalPushRegister("life");
}

void LifeNotificationCreator::RemoveLastLocalPush() {
  DateTime time;
  const std::string last = QVPreferences::GetString(KeyLastFullLifeLocalPushTime);
  if (!Foundation::ValueUtils::StringToDateTime(last, time, LocalPushConst::PushTimeFormatString)) return;
  LocalPushHandler::CancelNotificationByTime(time);
  QVPreferences::SetString(KeyLastFullLifeLocalPushTime, "");
}

}  // namespace App
