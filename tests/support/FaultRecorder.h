/*
 * Puts a sink of its own into the global LogManager and keeps the lines it receives in memory for
 * a test to check. The manager and the recorder share the sink, so Faults and Infos grow while the
 * recorder lives.
 */
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Log.h"
#include "foundation/log/LogManager.h"

namespace TestSupport {

// Writes down what goes through the fault log while it lives: "module - message|exception|level".
class FaultRecorder {
 public:
  FaultRecorder() : _sink(std::make_shared<Sink>()) {
    Foundation::LogManager::Instance().ClearLogger();
    Foundation::LogManager::Instance().AddLogger(_sink);
  }
  // The loggers that the constructor cleared are not put back.
  ~FaultRecorder() { Foundation::LogManager::Instance().ClearLogger(); }

  const std::vector<std::string>& Faults() const { return _sink->Lines; }
  const std::vector<std::string>& Infos() const { return _sink->Infos; }

 private:
  struct Sink : Foundation::ILogger {
    void LogInfo(const std::string& message) override { Infos.push_back(message); }
    void LogFatal(const std::string& message, const std::exception_ptr& exception, std::string_view level) override {
      // Without an exception the middle part stays empty, as in "text||level".
      Lines.push_back(message + "|" + (exception ? Engine::Log::MessageOf(exception) : "") + "|" + std::string(level));
    }
    std::vector<std::string> Lines;
    std::vector<std::string> Infos;
  };
  std::shared_ptr<Sink> _sink;
};

}  // namespace TestSupport
