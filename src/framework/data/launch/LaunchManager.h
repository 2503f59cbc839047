#pragma once

#include <memory>

#include "foundation/log/ILogger.h"
#include "framework/data/launch/SequenceScheduler.h"

namespace Framework {

// The start-up of the program. The game derives it, adds its launch modules and calls Start in its first frame.
class LaunchManager {
 public:
  LaunchManager();
  virtual ~LaunchManager();

  void Start();

  static bool AllDone();  // every module of the last start has ended

 protected:
  virtual void BeforeLaunch() {}
  // Fills Modules and what they depend on.
  virtual void SetupLaunchModulesAndTheirDependency() {}
  // Once, after every module has ended.
  virtual void AfterLaunch() {}

  SequenceScheduler::Modules Modules;
  std::shared_ptr<Foundation::ILogger> Logger;

 private:
  Engine::Routine Launch();

  std::unique_ptr<SequenceScheduler> _scheduler;
  Engine::RoutineHandle _launch;
  Engine::RoutineHandle _schedule;
};

}  // namespace Framework
