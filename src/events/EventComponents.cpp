/*
 * Registers the component classes of the live events with the engine's ComponentTypes, one local
 * function for each subfolder, with the debug panel added directly. RegisterEventComponents is the
 * one entry point, and EventFeatures::Register calls it before it puts the launch steps of the
 * events on their lists. The lists are written by hand, so a new component class has to be added
 * to its group as well as included above. Classes that are no components, such as
 * ActivityEntranceController, stay out.
 */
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

// ActivityEntranceView comes with the two views that icons use: the countdown and the flight of
// collected items.
void RegisterEntrance() {
  ComponentTypes::Register<ActivityEntranceView, ActivityTimerView, ActivityCollectAnimView>();
}

// The cell and the three popups have no include named after them, so look for them through the
// leaderboard headers above.
void RegisterLeaderboard() {
  ComponentTypes::Register<LeaderboardIconView, LeaderboardCellView, GoldenCupPopup, GoldenCupGuidePopup,
                           FlowerFestivalPopup>();
}

void RegisterPass() {
  ComponentTypes::Register<TilePassIconView, TilePassPopup, TilePassPopupProgressBar, TilePassScrollView,
                           TilePassCellView, TilePassTaskRewardView, TilePassTaskRewardItemView, TilePassBuyPopup>();
}

// The cells, progress and reward views are listed beside the popups, since each class is
// registered by itself and not through the one that shows it.
void RegisterTreasure() {
  ComponentTypes::Register<BountyTreasureIconView, BountyTreasureProgressView, BountyTreasureTaskRewardItemView,
                           BountyTreasurePopup, BountyTreasureCellView, BountyTreasureCellIndexView,
                           BountyTreasureTaskRewardView, BountyTreasureGuidePopup, BountyTreasureTaskView>();
}

void RegisterRace() {
  ComponentTypes::Register<WaterRaceIconView, WaterRaceJoinPopup, WaterRaceRoleAnimation, WaterRaceFinishPopup,
                           WaterRacePopup, WaterRaceCellView>();
}

// NoviceIceBreakingPopup and its V2 are separate classes, and both stay registered.
void RegisterOffers() {
  ComponentTypes::Register<OfferIconView, NoviceIceBreakingPopup, NoviceIceBreakingPopupV2, WeekendDealPopup,
                           RemoveAdIconView, RemoveAdPopup, RemoveAdSuccessPopup>();
}

// Each kind of question item has its own class here, so a further kind needs its own entry.
void RegisterSurvey() {
  ComponentTypes::Register<UserSurveyIconView, UserSurveyPopup, UserSurveyQuestionPopup, UserSurveyScrollView,
                           UserSurveyOnlyTextItem, UserSurveySingleImageItem, UserSurveyOnlyImageItem,
                           UserSurveyTextChoiceItem, UserSurveyImageChoiceItem, UserSurveyChoiceBigImage,
                           SurveyPictureView>();
}

}  // namespace

void RegisterEventComponents() {
  ComponentTypes::Register<ActivityDebugPanel>();
  RegisterEntrance();
  RegisterLeaderboard();
  RegisterPass();
  RegisterTreasure();
  RegisterRace();
  RegisterOffers();
  RegisterSurvey();
}

}  // namespace Events
