/*
 * Stands between the creators of notifications and the bridge to the phone. Init reads the switch
 * and starts the bridge, whose callback stores the permission, reports the notification that
 * opened the game and then lets the creators plan. What they plan or take back comes through here
 * again, so the switch and the quiet hours are checked in one place.
 */
#include "app/push/LocalPushHandler.h"

#include "app/push/CommonNotificationCreator.h"
#include "app/push/LifeNotificationCreator.h"
#include "engine/base/Invariant.h"
#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "player/config/ClientConfig.h"
#include "remote/analytics/ServerLog.h"

namespace App {

namespace Invariant = Engine::Invariant;
using Foundation::QVPreferences;
using Remote::ServerLog;

void LocalPushHandler::Init() {
  _isLocalPushOpen = Player::ClientConfig::GameBoolValue("push_switch", false);
  if (!_isLocalPushOpen) return;
  // A new checker has no hours yet, so the first check after this reads them from the settings.
  _timeChecker = {};
  _notificationBridge.Init([] {
    CheckAuthStatus();
    ReportLastPushClick();
    CommonNotificationCreator().PrepareCommonLocalPush();
    LifeNotificationCreator::Init();
  });
}

int LocalPushHandler::GetAuthStatus() { return QVPreferences::GetInt(KeyLocalPushAuthStatus); }

void LocalPushHandler::CheckAuthStatus() {
  const int status = _notificationBridge.GetPermissionCode();
  // Written when it has changed; GetAuthStatus answers from this saved value without asking the
  // phone.
  if (status != GetAuthStatus()) QVPreferences::SetInt(KeyLocalPushAuthStatus, status);
}

void LocalPushHandler::SendNotification(const std::string& title, const std::string& body,
                                        const Foundation::DateTime& deliveryTime, const std::string& data) {
  // IsInValidTime is true inside the quiet hours, so true means the notification is dropped. The
  // caller is not told.
  if (!_isLocalPushOpen || _timeChecker.IsInValidTime(deliveryTime)) return;
  _notificationBridge.SendNotification(title, body, deliveryTime, data);
}

void LocalPushHandler::CancelNotificationByTime(const Foundation::DateTime& deliveryTime) {
  // The quiet hours play no part here: what was planned under other hours can still be cancelled.
  if (_isLocalPushOpen) _notificationBridge.CancelNotificationByTime(deliveryTime);
}

void LocalPushHandler::ReportLastPushClick() {
  const auto opened = _notificationBridge.GetLastNotification();
  if (!opened) return;
  if (opened->Data.empty()) return LogError("lastNotification data null");
  // "10001|Common|10:00" gives the id 10001, the type "common" and the time "10:00"; the colon
  // stays, as the text is split at the bars alone. Data in another shape is logged instead of
  // reported.
  const auto parts = Invariant::Split(opened->Data, '|');
  if (parts.size() < 3) return LogError("lastNotification data member less than 3");
  const auto id = Invariant::ToInt(parts[0]);
  if (!id) return LogError("lastNotification has no id: " + opened->Data);
  ServerLog::Log(Remote::Platform::ES, "push_click",
                 {{"push_id", *id}, {"push_time", parts[2]}, {"push_type", Invariant::ToLower(parts[1])}});
}

void LocalPushHandler::ReportLocalPushRegister(const std::string& type) {
  ServerLog::Log(Remote::Platform::ES, "local_push_register", {{"push_register_type", type}});
}

void LocalPushHandler::LogError(const std::string& message) {
  Foundation::LogManager::LogFatal(message, nullptr, "LocalPush", Foundation::FatalLevel::P1);
}

}  // namespace App
