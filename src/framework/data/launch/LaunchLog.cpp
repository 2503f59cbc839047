/*
 * Sends launch timings as events, each with the user's status added. The status is worked out once
 * per run from the stored version and kept in UserStatus.
 */
#include "framework/data/launch/LaunchLog.h"

#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"
#include "framework/data/launch/ILaunchReports.h"

namespace Framework {

using Foundation::QVFAppInfo;
using Foundation::QVPreferences;

namespace {
constexpr const char* LastVersionKey = "LaunchLogLastLoginVersion";
std::string UserStatus;

void Send(const std::string& event, Engine::Value::Object fields) {
  fields.Set("user_status", LaunchLog::GetUserStatus());
  ILaunchReports::Current().Send(event, fields);
}
}  // namespace

void LaunchLog::LogModule(const std::string& moduleName, int milliseconds) {
  Send("launch_module_time", {{"module_name", moduleName}, {"module_time", milliseconds}});
}

void LaunchLog::LogTotal(int milliseconds) { Send("launch_total_time", {{"total_time", milliseconds}}); }

const std::string& LaunchLog::GetUserStatus() {
  if (UserStatus.empty()) {
    const std::string version = QVFAppInfo::GetAppVersion();
    const bool isSameVersion = QVPreferences::GetString(LastVersionKey) == version;
    UserStatus = QVFAppInfo::IsFirstLaunch() ? "first" : isSameVersion ? "normal" : "upgrade";
    // Stored only after the comparison. With "1.2" stored and "1.3" running the status is
    // "upgrade"; a second calculation would find "1.3" and say "normal", hence the kept value.
    QVPreferences::SetString(LastVersionKey, version);
  }
  return UserStatus;
}

void LaunchLog::Reset() { UserStatus.clear(); }

}  // namespace Framework
