/*
 * Starts the modules one at a time, each once its dependencies have ended. DoStart awaits a
 * module's routine before it looks for the next one, while OnFinished and OnFailure report the
 * outcome. A failed module counts as ended, so those that depend on it can still start.
 */
#include "framework/data/launch/SequenceScheduler.h"

#include <algorithm>

#include "engine/base/GameTime.h"
#include "engine/base/Invariant.h"
#include "engine/base/Log.h"
#include "foundation/log/LogModules.h"
#include "framework/data/launch/LaunchLog.h"

namespace Framework {

using Engine::GameTime;

Engine::Routine SequenceScheduler::DoStart() {
  BetterArrange();
  while (HasWaitingModule()) {
    LaunchModule* module = NextModuleReadyToGo();
    if (!module) {
      // Nothing is ready while dependencies are still at work, perhaps in a callback. They must
      // not form a circle, or this loop would never end.
      co_await Engine::NextFrame();
      continue;
    }
    module->SetState(LaunchState::Ongoing);
    _logger.LogInfo("Launch - " + module->Uid() + " 在第" + std::to_string(GameTime::Frame()) + "帧初始化开始");
    Engine::Routine routine = module->DoLaunchCoroutine(
        [this](LaunchModule& finished, Foundation::TimeSpan elapsed) { OnFinished(finished, elapsed); });
    // Noted before the wait, so that OnFailure can tell whose routine threw.
    _running = module;
    _runningRoutine = routine.Id();
    co_await std::move(routine);
  }
}

bool SequenceScheduler::IsDone() const {
  return std::ranges::all_of(_modules, [](const auto& m) { return !m->RunOnMainThread() || m->HasEnded(); });
}

bool SequenceScheduler::IsAllDone() const {
  return std::ranges::all_of(_modules, [](const auto& m) { return m->HasEnded(); });
}

void SequenceScheduler::OnFailure(const void* routine, const std::exception_ptr& exception) {
  std::string message = "Launch - throw exception " + Engine::Log::MessageOf(exception);
  // An exception from another routine is logged but changes no module's state.
  if (_running && routine == _runningRoutine) {
    _running->SetState(LaunchState::Fail);
    message += " in " + _running->Uid();
  }
  _logger.LogFatal(message, exception, Foundation::FatalLevel::P0);
}

void SequenceScheduler::BetterArrange() {
  // Stable, so each group keeps its order: A main, B not, C main, D not becomes B, D, A, C.
  std::ranges::stable_partition(_modules, [](const auto& m) { return !m->RunOnMainThread(); });
}

bool SequenceScheduler::HasWaitingModule() const {
  return std::ranges::any_of(_modules, [](const auto& m) { return m->State() == LaunchState::Waiting; });
}

LaunchModule* SequenceScheduler::NextModuleReadyToGo() const {
  // Searches from the front every time, so an early module that had to wait is preferred as soon
  // as its dependencies have ended.
  const auto found = std::ranges::find_if(_modules, [](const auto& m) {
    return m->State() == LaunchState::Waiting &&
           std::ranges::all_of(m->DependentModules, [](const LaunchModule* d) { return d->HasEnded(); });
  });
  return found == _modules.end() ? nullptr : found->get();
}

void SequenceScheduler::OnFinished(LaunchModule& module, Foundation::TimeSpan elapsed) {
  LaunchLog::LogModule(module.Uid(), static_cast<int>(elapsed.TotalMilliseconds()));
  _logger.LogInfo("Launch - " + module.Uid() + " 在第" + std::to_string(GameTime::Frame()) + "帧初始化完成, 模块耗时" +
                  Engine::Invariant::ToText(elapsed.TotalMilliseconds()) + "毫秒");
}

}  // namespace Framework
