/*
 * Passes each report to the added loggers in their order, under one lock shared by reporting and
 * by changes to the list.
 */
#include "foundation/log/LogManager.h"

#include <mutex>

namespace Foundation {

namespace {

// Re-entrant: a sink may log.
std::recursive_mutex LogLock;

// "Utils" and "No reward" give "Utils - No reward"; without a module the message stays as it is.
std::string Compose(const std::string& message, const LogManager::Module& module) {
  return module ? std::string(*module) + " - " + message : message;
}

}  // namespace

void LogManager::LogInfo(const std::string& message, Module module) {
  std::lock_guard lock(LogLock);
  const std::string text = Compose(message, module);
  // A copy, so that a sink may add or clear loggers during delivery without upsetting the loop.
  const auto loggers = Instance()._loggers;
  for (const auto& logger : loggers) logger->LogInfo(text);
}

void LogManager::LogFatal(const std::string& message, const std::exception_ptr& exception, Module module,
                          std::string_view level) {
  std::lock_guard lock(LogLock);
  const std::string text = Compose(message, module);
  const auto loggers = Instance()._loggers;
  for (const auto& logger : loggers) logger->LogFatal(text, exception, level);
}

void LogManager::AddLogger(std::shared_ptr<ILogger> logger) {
  std::lock_guard lock(LogLock);
  _loggers.push_back(std::move(logger));
}

void LogManager::ClearLogger() {
  std::lock_guard lock(LogLock);
  _loggers.clear();
}

}  // namespace Foundation
