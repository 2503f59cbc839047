#pragma once

#include "remote/analytics/IServerLog.h"

namespace Remote {

// The channel to the attribution service.
class AppsFlyerLog : public IServerLog {
 public:
  void DoLog(int platform, const std::string& eventName, Engine::Value::Object& param) override;
};

}  // namespace Remote
