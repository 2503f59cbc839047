#pragma once

#include "kit/features/IKeyDataReport.h"

namespace App {

// Tells the attribution service of the milestones that the settings name: each once in the life of an install, and
// again for every such amount more.
class KeyDataReport : public IKeyDataReport {
 public:
  static void Init();  // once the player's data is loaded

  void CheckToReportLevelPass(int levelIndex) override;
  void CheckToReportGameDuration(int seconds) override;
  void CheckToReportRewardClick() override;
  void CheckToReportInterstitial() override;
  void CheckToReportIapLtv(float value);  // of all purchases
};

}  // namespace App
