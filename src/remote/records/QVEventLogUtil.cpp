#include "remote/records/QVEventLogUtil.h"

#include "foundation/log/LogManager.h"
#include "remote/analytics/FlurryLog.h"
#include "remote/analytics/ServerLog.h"
#include "remote/records/ZkRecordKit.h"

namespace Remote {

void QVEventLogUtil::LogAppAction(const std::string& action, int flags, Engine::Value::Object param) {
  if (flags & PLATFORM_FLURRY) FlurryLog().DoLog(Platform::Flurry, action, param);
  if (flags & PLATFORM_ES) ZkRecordKit::Log(action, param);
}

void QVEventLogUtil::LogAppActionOfTexts(const std::string& action, int flags, const std::vector<std::string>& param) {
  if (param.size() % 2 != 0) {
    Foundation::LogManager::LogFatal("The count of params should be even number!", nullptr,
                                     Foundation::LogModules::Drummet, Foundation::FatalLevel::P2);
  }
  Engine::Value::Object pairs;
  for (size_t i = 0; i + 1 < param.size(); i += 2) pairs.Set(param[i], param[i + 1]);
  LogAppAction(action, flags, std::move(pairs));
}

}  // namespace Remote
