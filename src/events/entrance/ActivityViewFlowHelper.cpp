/*
 * Gathers the registrations of the events' steps in the home screen's flow: four popup flows, and
 * the collect animation under its own chance.
 */
#include "events/entrance/ActivityViewFlowHelper.h"

#include "events/leaderboard/LeaderboardFlow.h"
#include "events/offers/OfferPopupFlow.h"
#include "events/pass/TilePassPopupFlow.h"
#include "events/race/WaterRacePopupFlow.h"
#include "kit/flow/FlowChanceConst.h"

namespace Events {

void ActivityViewFlowHelper::RegisterPopupViewFlow() {
  LeaderboardFlow::Register();
  TilePassPopupFlow::Register();
  WaterRacePopupFlow::Register();
  OfferPopupFlow::Register();
}

// play must call the action it is given even when nothing flies, as
// ActivityEntranceView::PlayCollectAnim does.
void ActivityViewFlowHelper::RegisterIconCollectAnim(App::FlowChanceAction play) {
  App::FlowChanceManager::Instance().RegisterItemAction(App::FlowChanceConst::ShowActivityCollectAnimation,
                                                        std::move(play), false);
}

}  // namespace Events
