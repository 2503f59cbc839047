#pragma once

#include <exception>
#include <string>

#include "engine/base/Provided.h"

namespace App {

// Where the story reports what it does and what fails.
class ILogger : public Engine::Provided<ILogger> {
 public:
  virtual void Log(const std::string& /*message*/) {}
  virtual void LogFatal(const std::string& /*message*/, const std::exception_ptr& /*exception*/) {}
};

}  // namespace App
