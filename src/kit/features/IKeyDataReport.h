#pragma once

#include "engine/base/Provided.h"

namespace App {

// Reports the milestones of a player: levels passed, time spent, adverts seen. Without it nothing is reported.
class IKeyDataReport : public Engine::Provided<IKeyDataReport> {
 public:
  virtual ~IKeyDataReport() = default;
  virtual void CheckToReportLevelPass(int /*levelIndex*/) {}
  virtual void CheckToReportGameDuration(int /*seconds*/) {}  // of all time
  virtual void CheckToReportRewardClick() {}                  // a rewarded advert was shown
  virtual void CheckToReportInterstitial() {}
};

}  // namespace App
