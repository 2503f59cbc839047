#pragma once

#include <string>

#include "engine/base/Provided.h"
#include "engine/base/Value.h"

namespace Framework {

// Whoever sends events to the collection server. Reports made before it is there are lost.
class ILaunchReports : public Engine::Provided<ILaunchReports> {
 public:
  virtual void Send(const std::string& /*event*/, const Engine::Value::Object& /*fields*/) {}
};

}  // namespace Framework
