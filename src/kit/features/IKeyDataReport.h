#pragma once

#include "engine/base/Provided.h"

namespace App {

// Reports the milestones of a player: levels passed, time spent. Without it nothing is reported.
class IKeyDataReport : public Engine::Provided<IKeyDataReport> {
 public:
  virtual ~IKeyDataReport() = default;
  virtual void CheckToReportLevelPass(int /*levelIndex*/) {}
  virtual void CheckToReportGameDuration(int /*seconds*/) {}  // of all time
};

}  // namespace App
