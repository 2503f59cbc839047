/*
 * Filters log messages by the type given at construction and passes the rest to the engine's log.
 */
#include "foundation/log/ConsoleLogger.h"

#include "engine/base/Log.h"
#include "engine/web/WebCall.h"

namespace Foundation {

void ConsoleLogger::LogInfo(const std::string& message) {
  if (_type <= 0) Engine::Log::Info(message);
}

// A message containing NobodyThere is demoted to information, so type 1 drops it together with its
// exception.
void ConsoleLogger::LogFatal(const std::string& message, const std::exception_ptr& exception, std::string_view level) {
  if (_type > 1) return;
  // No server need run for the game.
  if (message.find(Engine::WebAnswer::NobodyThere) != std::string::npos) return LogInfo(message);
  if (!message.empty()) Engine::Log::Error(message + "_" + std::string(level));
  if (exception) Engine::Log::Error(Engine::Log::MessageOf(exception));
}

}  // namespace Foundation
