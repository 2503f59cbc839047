#include "events/EventComponents.h"

#include "engine/template/ComponentTypes.h"
#include "events/entrance/ActivityCollectAnimView.h"
#include "events/entrance/ActivityEntranceView.h"
#include "events/entrance/ActivityTimerView.h"
#include "events/leaderboard/LeaderboardIconView.h"

namespace Events {

using Engine::ComponentTypes;

namespace {

void RegisterEntrance() {
  ComponentTypes::Register<ActivityEntranceView>("ActivityEntranceView");
  ComponentTypes::Register<ActivityTimerView>("ActivityTimerView");
  ComponentTypes::Register<ActivityCollectAnimView>("ActivityCollectAnimView");
}

void RegisterLeaderboard() { ComponentTypes::Register<LeaderboardIconView>("LeaderboardIconView"); }

}  // namespace

void RegisterEventComponents() {
  RegisterEntrance();
  RegisterLeaderboard();
}

}  // namespace Events
