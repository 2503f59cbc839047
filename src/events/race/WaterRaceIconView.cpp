/*
 * Keeps the icon of the race in step with the rules, which are asked afresh on each call, so no
 * state of the race is stored here. The comparisons with >= rely on the order of ActivityState.
 */
#include "events/race/WaterRaceIconView.h"

#include "events/race/WaterRacePopupFlow.h"
#include "events/rules/race/WaterRaceSystem.h"
#include "player/Request.h"

namespace Events {

using Player::ActivityState;

namespace {
const WaterRaceSystem& Rules() { return Player::Request::GetSystem<WaterRaceSystem>(Player::ActivityType::WaterRace); }
}  // namespace

int WaterRaceIconView::CountItems() const { return Rules().GetCurrentPlayer().GetClientNowScore(); }

void WaterRaceIconView::RefreshCollected() {
  const int place = Rules().GetCurrentPlayer().Rank;
  // A place of 0 means that there is no rank to show.
  _rank->SetActive(State() >= ActivityState::Active && place > 0);
  _rankText->SetText("#" + std::to_string(place));
}

void WaterRaceIconView::Refresh() {
  CollectingIconView::Refresh();
  // Exactly one of the three nodes is on: the timer until the race has expired, then one of the
  // other two, depending on the prize.
  const bool isDecided = State() >= ActivityState::Expired;
  const bool hasPrize = !Rules().GetFinishReward().empty();
  _timer->SetActive(!isDecided);
  _finished->SetActive(isDecided && !hasPrize);
  _open->SetActive(isDecided && hasPrize);
}

// A waiting prize gives no mark here, as Refresh shows it with _open.
bool WaterRaceIconView::HasExclamationMark() {
  return State() != ActivityState::Active && Rules().GetFinishReward().empty();
}

void WaterRaceIconView::IconPressed() {
  constexpr int offlineTip = 151312;
  if (CheckNetwork(offlineTip)) WaterRacePopupFlow::ShowPopup({});
}

void WaterRaceIconView::Describe(Engine::TypeBuilder<WaterRaceIconView>& type) {
  using T = WaterRaceIconView;
  type.Base<CollectingIconView>();
  type.Members<&T::_rank, &T::_rankText, &T::_timer, &T::_finished, &T::_open>();
}

}  // namespace Events
