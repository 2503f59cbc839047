#pragma once

#include <optional>
#include <string>

#include "app/push/NotificationBridge.h"
#include "app/push/NotificationTimeChecker.h"

namespace App {

// The notifications that call the player back: daily reminders, and one when all lives are back. Off unless the
// settings switch them on.
class LocalPushHandler {
 public:
  // Once the home scene is open: plans what is missing and reports from which notification the game was opened.
  static void Init();

  static bool IsLocalPushSwitchOpen() { return _isLocalPushOpen; }
  static int GetAuthStatus();  // 0: not asked, 1: allowed, 2: denied; as it was known last

  // Nothing comes in the quiet hours.
  static void SendNotification(const std::string& title, const std::string& body,
                               const Foundation::DateTime& deliveryTime, const std::string& data);
  static void CancelNotificationByTime(const Foundation::DateTime& deliveryTime);

  static void ReportLocalPushRegister(const std::string& type);
  static void LogError(const std::string& message);

 private:
  static void CheckAuthStatus();
  static void ReportLastPushClick();

  static constexpr const char* KeyLocalPushAuthStatus = "KeyLocalPushAuthStatus";
  static inline bool _isLocalPushOpen = false;
  static inline NotificationBridge _notificationBridge;
  static inline NotificationTimeChecker _timeChecker;
};

}  // namespace App
