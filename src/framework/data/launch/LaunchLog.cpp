#include "framework/data/launch/LaunchLog.h"

#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"

namespace Framework {

using Foundation::QVFAppInfo;
using Foundation::QVPreferences;

namespace {
constexpr const char* LastVersionKey = "LaunchLogLastLoginVersion";
LaunchLog::Report Reporter;
std::string UserStatus;

void Send(const std::string& event, Engine::Value::Object fields) {
  fields.Set("user_status", LaunchLog::GetUserStatus());
  if (Reporter) Reporter(event, fields);
}
}  // namespace

void LaunchLog::SetReporter(Report report) { Reporter = std::move(report); }

void LaunchLog::LogModule(const std::string& moduleName, int milliseconds) {
  Send("launch_module_time", {{"module_name", moduleName}, {"module_time", milliseconds}});
}

void LaunchLog::LogTotal(int milliseconds) { Send("launch_total_time", {{"total_time", milliseconds}}); }

const std::string& LaunchLog::GetUserStatus() {
  if (UserStatus.empty()) {
    const std::string version = QVFAppInfo::GetAppVersion();
    const bool isSameVersion = QVPreferences::GetString(LastVersionKey) == version;
    UserStatus = QVFAppInfo::IsFirstLaunch() ? "first" : isSameVersion ? "normal" : "upgrade";
    QVPreferences::SetString(LastVersionKey, version);
  }
  return UserStatus;
}

void LaunchLog::Reset() { UserStatus.clear(); }

}  // namespace Framework
