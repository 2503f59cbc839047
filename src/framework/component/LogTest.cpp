/*
 * Connects buttons to methods that write fatal log entries or keep a pool thread busy. A press
 * runs one method directly, while OneForAll starts a routine that goes through the other three.
 */
#include "framework/component/LogTest.h"

#include <chrono>
#include <stdexcept>
#include <thread>

#include "engine/base/RandomSource.h"
#include "engine/base/ThreadPool.h"
#include "engine/scene/Node.h"
#include "foundation/log/LogManager.h"
#include "framework/component/UiButton.h"

namespace Framework {

using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::LogModules;

void LogTest::OnStart() {
  // "Info" and "LongText" are there to be filled when somebody needs them.
  const std::pair<const char*, void (LogTest::*)()> buttons[] = {
      {"Info", nullptr},     {"FatalError", &LogTest::FatalError}, {"Exception", &LogTest::Exception},
      {"LongText", nullptr}, {"Thread", &LogTest::Thread},         {"OneForAll", &LogTest::OneForAll}};
  for (const auto& [name, press] : buttons) {
    Engine::Node* button = Owner()->Find(name);
    // Entries without a method and names without a node are passed over, so a template may leave
    // buttons out.
    if (!button || !press) continue;
    // A node that has no UiButton yet is given one, so a plain node with the right name is enough.
    button->GetOrAdd<UiButton>()->OnClick = Engine::Bind(this, press);
  }
}

void LogTest::FatalError() { LogManager::LogFatal("Fatal Error", nullptr, LogModules::Log, FatalLevel::P3); }

void LogTest::Exception() {
  // The exception is built without being thrown, so control flow is not disturbed and the log
  // still receives an exception object.
  const auto exception = std::make_exception_ptr(std::runtime_error("Test Log - Unhandled Exception"));
  LogManager::LogFatal("", exception, LogModules::Log, FatalLevel::P3);
}

void LogTest::Thread() {
  // The duration is drawn before the task is queued and copied into it, so the task uses nothing
  // of this component.
  const std::chrono::milliseconds time(Engine::RandomSource::Current().Below(5'000));
  Engine::ThreadPool::Run([time] { std::this_thread::sleep_for(time); });
}

void LogTest::OneForAll() { StartRoutine(RunAll()); }

Engine::Routine LogTest::RunAll() {
  for (const auto step : {&LogTest::FatalError, &LogTest::Exception, &LogTest::Thread}) {
    (this->*step)();
    // The pause follows the last step too. Thread only queues its task, so the routine does not
    // wait for that sleep to end.
    co_await Engine::Seconds(3);
  }
}

}  // namespace Framework
