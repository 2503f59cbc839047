#include "events/EventComponents.h"

#include "engine/template/ComponentTypes.h"
#include "events/debug/ActivityDebugPanel.h"
#include "events/entrance/ActivityCollectAnimView.h"
#include "events/entrance/ActivityEntranceView.h"
#include "events/entrance/ActivityTimerView.h"
#include "events/entrance/EventGuidePopup.h"
#include "events/leaderboard/LeaderboardIconView.h"
#include "events/leaderboard/LeaderboardPopup.h"
#include "events/offers/OfferIconView.h"
#include "events/offers/OfferPopups.h"
#include "events/offers/RemoveAdIconView.h"
#include "events/offers/RemoveAdPopup.h"
#include "events/offers/RemoveAdSuccessPopup.h"
#include "events/pass/TilePassBuyPopup.h"
#include "events/pass/TilePassIconView.h"
#include "events/pass/TilePassPopup.h"
#include "events/race/WaterRaceFinishPopup.h"
#include "events/race/WaterRaceIconView.h"
#include "events/race/WaterRaceJoinPopup.h"
#include "events/race/WaterRacePopup.h"
#include "events/race/WaterRaceRoleAnimation.h"
#include "events/survey/UserSurveyIconView.h"
#include "events/survey/UserSurveyOnlyImageItem.h"
#include "events/survey/UserSurveyPopup.h"
#include "events/survey/UserSurveyQuestionPopup.h"
#include "events/survey/UserSurveySingleImageItem.h"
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

void RegisterRace() {
  ComponentTypes::Register<WaterRaceIconView>("WaterRaceIconView");
  ComponentTypes::Register<WaterRaceJoinPopup>("WaterRaceJoinPopup");
  ComponentTypes::Register<WaterRaceRoleAnimation>("WaterRaceRoleAnimation");
  ComponentTypes::Register<WaterRaceFinishPopup>("WaterRaceFinishPopup");
  ComponentTypes::Register<WaterRacePopup>("WaterRacePopup");
  ComponentTypes::Register<WaterRaceCellView>("WaterRaceCellView");
}

void RegisterOffers() {
  ComponentTypes::Register<OfferIconView>("OfferIconView");
  ComponentTypes::Register<NoviceIceBreakingPopup>("NoviceIceBreakingPopup");
  ComponentTypes::Register<NoviceIceBreakingPopupV2>("NoviceIceBreakingPopupV2");
  ComponentTypes::Register<WeekendDealPopup>("WeekendDealPopup");
  ComponentTypes::Register<RemoveAdIconView>("RemoveAdIconView");
  ComponentTypes::Register<RemoveAdPopup>("RemoveAdPopup");
  ComponentTypes::Register<RemoveAdSuccessPopup>("RemoveAdSuccessPopup");
}

void RegisterSurvey() {
  ComponentTypes::Register<UserSurveyIconView>("UserSurveyIconView");
  ComponentTypes::Register<UserSurveyPopup>("UserSurveyPopup");
  ComponentTypes::Register<UserSurveyQuestionPopup>("UserSurveyQuestionPopup");
  ComponentTypes::Register<UserSurveyScrollView>("UserSurveyScrollView");
  ComponentTypes::Register<UserSurveyOnlyTextItem>("UserSurveyOnlyTextItem");
  ComponentTypes::Register<UserSurveySingleImageItem>("UserSurveySingleImageItem");
  ComponentTypes::Register<UserSurveyOnlyImageItem>("UserSurveyOnlyImageItem");
  ComponentTypes::Register<UserSurveyTextChoiceItem>("UserSurveyTextChoiceItem");
  ComponentTypes::Register<UserSurveyImageChoiceItem>("UserSurveyImageChoiceItem");
  ComponentTypes::Register<UserSurveyChoiceBigImage>("UserSurveyChoiceBigImage");
  ComponentTypes::Register<SurveyPictureView>("SurveyPictureView");
}

}  // namespace

void RegisterEventComponents() {
  ComponentTypes::Register<ActivityDebugPanel>("ActivityDebugPanel");
  RegisterEntrance();
  RegisterLeaderboard();
  RegisterPass();
  RegisterTreasure();
  RegisterRace();
  RegisterOffers();
  RegisterSurvey();
}

}  // namespace Events
