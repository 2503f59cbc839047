#include "events/EventComponents.h"

#include "engine/template/ComponentTypes.h"
#include "events/debug/ActivityDebugPanel.h"
#include "events/entrance/ActivityCollectAnimView.h"
#include "events/entrance/ActivityEntranceView.h"
#include "events/entrance/ActivityTimerView.h"
#include "events/entrance/EventGuidePopup.h"
#include "events/leaderboard/LeaderboardIconView.h"
#include "events/leaderboard/LeaderboardPopup.h"
#include "events/pass/TilePassBuyPopup.h"
#include "events/pass/TilePassIconView.h"
#include "events/pass/TilePassPopup.h"
#include "events/treasure/BountyTreasureIconView.h"
#include "events/treasure/BountyTreasurePopup.h"
#include "events/treasure/BountyTreasureTaskView.h"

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

void RegisterPass() {
  ComponentTypes::Register<TilePassIconView>("TilePassIconView");
  ComponentTypes::Register<TilePassPopup>("TilePassPopup");
  ComponentTypes::Register<TilePassPopupProgressBar>("TilePassPopupProgressBar");
  ComponentTypes::Register<TilePassScrollView>("TilePassScrollView");
  ComponentTypes::Register<TilePassCellView>("TilePassCellView");
  ComponentTypes::Register<TilePassTaskRewardView>("TilePassTaskRewardView");
  ComponentTypes::Register<TilePassTaskRewardItemView>("TilePassTaskRewardItemView");
  ComponentTypes::Register<TilePassBuyPopup>("TilePassBuyPopup");
}

void RegisterTreasure() {
  ComponentTypes::Register<BountyTreasureIconView>("BountyTreasureIconView");
  ComponentTypes::Register<BountyTreasureProgressView>("BountyTreasureProgressView");
  ComponentTypes::Register<BountyTreasureTaskRewardItemView>("BountyTreasureTaskRewardItemView");
  ComponentTypes::Register<BountyTreasurePopup>("BountyTreasurePopup");
  ComponentTypes::Register<BountyTreasureCellView>("BountyTreasureCellView");
  ComponentTypes::Register<BountyTreasureCellIndexView>("BountyTreasureCellIndexView");
  ComponentTypes::Register<BountyTreasureTaskRewardView>("BountyTreasureTaskRewardView");
  ComponentTypes::Register<BountyTreasureGuidePopup>("BountyTreasureGuidePopup");
  ComponentTypes::Register<BountyTreasureTaskView>("BountyTreasureTaskView");
}

}  // namespace

void RegisterEventComponents() {
  ComponentTypes::Register<ActivityDebugPanel>("ActivityDebugPanel");
  RegisterEntrance();
  RegisterLeaderboard();
  RegisterPass();
  RegisterTreasure();
}

}  // namespace Events
