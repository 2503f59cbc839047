#pragma once

#include <string>

#include "engine/base/Value.h"

namespace Remote {

// A channel through which analytics events leave.
class IServerLog {
 public:
  virtual ~IServerLog() = default;
  // Does nothing unless its bit of `platform` is set. It may add to param.
  virtual void DoLog(int platform, const std::string& eventName, Engine::Value::Object& param) = 0;
};

}  // namespace Remote
