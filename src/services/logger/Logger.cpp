#include "services/logger/Logger.h"

#include "engine/base/Log.h"
#include "services/core/Boot.h"

namespace Services {

namespace {
void Send(const char* tag, const std::string& message) {
  Boot::Instance().Send(std::string(Logger::Pattern) + "/" + tag, message, [](const Result&) {});
}
}  // namespace

void Logger::Log(const std::string& message) {
  Engine::Log::Info("[Logic] " + message);
  Send("log", message);
}

void Logger::LogWarning(const std::string& message) {
  Engine::Log::Warn("[Logic] " + message);
  Send("warn", message);
}

void Logger::LogError(const std::string& message) {
  Engine::Log::Error("[Logic] " + message);
  Send("error", message);
}

}  // namespace Services
