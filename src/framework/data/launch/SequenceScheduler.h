#pragma once

#include <exception>
#include <memory>
#include <vector>

#include "foundation/log/ILogger.h"
#include "framework/data/launch/ILaunchScheduler.h"
#include "framework/data/launch/LaunchModule.h"

namespace Framework {

// Starts the modules one after another, each when those it depends on have ended, whether well or not.
class SequenceScheduler : public ILaunchScheduler {
 public:
  using Modules = std::vector<std::shared_ptr<LaunchModule>>;

  // Brings the list itself into its order.
  SequenceScheduler(Modules& modules, Foundation::ILogger& logger) : _modules(modules), _logger(logger) {}

  Engine::Routine DoStart() override;

  bool IsDone() const override;  // all that count as running on the main thread have ended
  bool IsAllDone() const;

  // Told by whoever runs DoStart: a routine has failed, perhaps a module's.
  void OnFailure(const void* routine, const std::exception_ptr& exception);

 private:
  void BetterArrange();
  bool HasWaitingModule() const;
  LaunchModule* NextModuleReadyToGo() const;  // null when none is
  void OnFinished(LaunchModule& module, Foundation::TimeSpan elapsed);

  Modules& _modules;
  Foundation::ILogger& _logger;
  LaunchModule* _running = nullptr;  // whose routine runs now
  const void* _runningRoutine = nullptr;
};

}  // namespace Framework
