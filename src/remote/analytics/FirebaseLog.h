#pragma once

#include "remote/analytics/IServerLog.h"

namespace Remote {

// The channel to the second outside analytics service.
class FirebaseLog : public IServerLog {
 public:
  void DoLog(int platform, const std::string& eventName, Engine::Value::Object& param) override;
};

}  // namespace Remote
