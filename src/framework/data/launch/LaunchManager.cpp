/*
 * Runs the start-up as one routine that waits frame by frame. Launch prepares the modules, gives
 * them to a scheduler in a routine of its own, then watches their states: first until those that
 * count as main-thread have ended, then until all have. A module marked as failed counts as ended
 * too, so it does not hold up the phases.
 */
#include "framework/data/launch/LaunchManager.h"

#include <chrono>

#include "engine/base/GameTime.h"
#include "engine/base/Invariant.h"
#include "foundation/log/ConsoleLogger.h"
#include "foundation/log/LogModules.h"
#include "foundation/threading/CoroutineUtil.h"
#include "framework/data/launch/LaunchLog.h"

namespace Framework {

namespace {

bool IsAllDone = false;

// Runs a step whose failure does not end the start-up.
template <class Step>
void Attempt(Foundation::ILogger& logger, const char* failure, Step step) {
  try {
    step();
  } catch (...) {
    logger.LogFatal(failure, std::current_exception(), Foundation::FatalLevel::P0);
  }
}

}  // namespace

LaunchManager::LaunchManager() : Logger(std::make_shared<Foundation::ConsoleLogger>(0)) {}

LaunchManager::~LaunchManager() {
  // Both routines use members of this object, so they are stopped before it goes.
  _launch.Stop();
  _schedule.Stop();
}

bool LaunchManager::AllDone() { return IsAllDone; }

void LaunchManager::Start() {
  IsAllDone = false;
  _launch = Engine::RoutineRunner::Shared().Start(Launch(), "launch");
}

Engine::Routine LaunchManager::Launch() {
  const auto start = std::chrono::steady_clock::now();
  const auto elapsed = [start] {
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
  };
  const auto logPhase = [this, elapsed](const char* modules) {
    Logger->LogInfo(std::string("Launch - 所有") + modules + "module 在第" + std::to_string(Engine::GameTime::Frame()) +
                    "帧完成，共耗时" + Engine::Invariant::ToText(elapsed()));
  };

  Attempt(*Logger, "Launch - before launch throw exception", [this] { BeforeLaunch(); });
  SetupLaunchModulesAndTheirDependency();

  _scheduler = std::make_unique<SequenceScheduler>(Modules, *Logger);
  // A module may call Finish from a callback after its routine is over, so the loops below poll
  // the states instead of waiting for this routine.
  _schedule = Foundation::StaticCoroutineUtil::StartThrowingCoroutine(
      _scheduler->DoStart(),
      [this](const void* routine, const std::exception_ptr& exception) { _scheduler->OnFailure(routine, exception); });
  while (!_scheduler->IsDone()) co_await Engine::NextFrame();
  logPhase("同步");
  while (!_scheduler->IsAllDone()) co_await Engine::NextFrame();
  logPhase("异步");

  // Set before AfterLaunch, so that code called there already sees AllDone as true.
  IsAllDone = true;
  Attempt(*Logger, "Launch - after launch throw exception", [this] { AfterLaunch(); });
  LaunchLog::LogTotal(static_cast<int>(elapsed()));
}

}  // namespace Framework
