#pragma once

#include "services/core/Router.h"
#include "services/core/TaskQueue.h"

namespace Services {

// The log behind "logger://": "/warn" appends a line with the tag WARN to the file of the day. It never answers.
class LoggerService : public Router {
 public:
  explicit LoggerService(std::string basePath);  // of the files, which add "-20240305.log"

 private:
  const std::string _basePath;
  TaskQueue _taskQueue;
};

}  // namespace Services
