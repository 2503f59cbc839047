#pragma once

#include "framework/data/upgrade/UpgradableModule.h"
#include "player/events/ActivityType.h"

namespace Player {

// Brings a tree that an older version of the game has saved up to date.
class FerruleUpgradeModule : public Framework::UpgradableModule {
 public:
  FerruleUpgradeModule();

 private:
  static void MovePropsIntoInventory();
  static void MoveBotsIntoRanges();
  // Gives the competitors of the event ids from firstId on.
  static void ActivityBotDataMigration(ActivityType activityType, int firstId);
};

}  // namespace Player
