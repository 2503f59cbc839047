#include "events/EventComponents.h"

#include "engine/template/ComponentTypes.h"
#include "events/debug/ActivityDebugPanel.h"
#include "events/entrance/ActivityCollectAnimView.h"
#include "events/entrance/ActivityEntranceView.h"
#include "events/entrance/ActivityTimerView.h"
#include "events/leaderboard/GoldenCupGuidePopup.h"
#include "events/leaderboard/LeaderboardIconView.h"
#include "events/leaderboard/LeaderboardPopup.h"

namespace Events {

using Engine::ComponentTypes;

namespace {

void RegisterEntrance() {
  ComponentTypes::Register<ActivityEntranceView>("ActivityEntranceView");
  ComponentTypes::Register<ActivityTimerView>("ActivityTimerView");
  ComponentTypes::Register<ActivityCollectAnimView>("ActivityCollectAnimView");
}

void RegisterLeaderboard() {
  ComponentTypes::Register<LeaderboardIconView>("LeaderboardIconView");
  ComponentTypes::Register<LeaderboardCellView>("LeaderboardCellView");
  ComponentTypes::Register<GoldenCupPopup>("GoldenCupPopup");
  ComponentTypes::Register<GoldenCupGuidePopup>("GoldenCupGuidePopup");
  ComponentTypes::Register<FlowerFestivalPopup>("FlowerFestivalPopup");
}

}  // namespace

void RegisterEventComponents() {
  ComponentTypes::Register<ActivityDebugPanel>("ActivityDebugPanel");
  RegisterEntrance();
  RegisterLeaderboard();
}

}  // namespace Events
