/*
 * Common behaviour of the event icons: when one is to be seen, its mark, its timer and its place.
 * Init subscribes UpdateView to the event's info and system; ActivityEntranceView calls SetPlace
 * and then UpdateView when it lays icons out. UpdateView never moves the icon itself but asks for
 * a new layout when its visibility is wrong.
 */
#include "events/entrance/BaseActivityIconView.h"

#include <cmath>

#include "events/entrance/ActivityEntranceView.h"
#include "foundation/threading/NetworkUtils.h"
#include "framework/tips/TipsManager.h"
#include "player/Request.h"
#include "player/events/IInfo.h"
#include "remote/config/LanguageManager.h"

namespace Events {

using Player::ActivityState;
using Player::Request;

void BaseActivityIconView::Init() {
  // Without info nothing is subscribed and OnInit is left out; State then answers NotEnable, which
  // keeps the icon hidden.
  if (auto* info = Request::GetInfo<Player::IInfo>(_activityType)) {
    info->AddUpdateCallback(Bind(this, &BaseActivityIconView::UpdateView));
    Request::GetSystem<Player::ISystem>(_activityType).AddUpdateCallback(Bind(this, &BaseActivityIconView::UpdateView));
    OnInit();
  }
}

void BaseActivityIconView::SetPlace(Engine::Node& slot, ActivityEntranceLocation location, int index) {
  Owner()->SetParent(&slot, false);
  _location = location;
  _index = index;
  if (!_marks) return;
  const Engine::Vec2 corner = _marks->LocalPosition();
  const float side = location == ActivityEntranceLocation::Right ? -1 : 1;
  // Takes the distance without its sign, so that repeated moves do not flip the marks: 0.6 becomes
  // -0.6 in the right column and 0.6 again elsewhere.
  _marks->SetLocalPosition({std::abs(corner.X) * side, corner.Y});
}

void BaseActivityIconView::UpdateView() {
  const bool isShown = Owner()->ActiveInTree();
  // The contents are left alone here, since the layout calls this method again for each icon it
  // places.
  if (isShown != IconEnabled()) return ActivityEntranceView::EntrancesUpdateCallback();
  if (!isShown) return;
  if (_exclamation) _exclamation->SetActive(HasExclamationMark());
  // When the countdown ends this runs again, and the icon either stays for its rewards or asks to
  // be taken away.
  if (_timerView) _timerView->Init(_activityType, Bind(this, &BaseActivityIconView::UpdateView));
  Refresh();
}

bool BaseActivityIconView::IconEnabled() {
  const ActivityState state = State();
  // Rewards keep an icon after its event: an expired one with 2 unclaimed stays, with 0 it goes. A
  // NotEnable event is ruled out before its rewards are counted.
  return state == ActivityState::CanJoin || state == ActivityState::Active ||
         (state != ActivityState::NotEnable && GetUnclaimedRewardCount() > 0);
}

bool BaseActivityIconView::HasExclamationMark() {
  // A running event with nothing to claim has an icon but no mark.
  return State() == ActivityState::CanJoin || GetUnclaimedRewardCount() > 0;
}

ActivityState BaseActivityIconView::State() const {
  const auto* info = Request::GetInfo<Player::IInfo>(_activityType);
  return info ? info->GetState() : ActivityState::NotEnable;
}

int BaseActivityIconView::GetUnclaimedRewardCount() const {
  return Request::GetSystem<Player::ISystem>(_activityType).GetUnclaimedRewardCount();
}

// On false the player has already been shown the tip, so the caller need only stop.
bool BaseActivityIconView::CheckNetwork(int tipId) {
  if (Foundation::NetworkUtils::IsNetworkAvailable()) return true;
  ShowTip(Remote::LanguageManager::Instance().GetTextWithId(tipId,
                                                            "You need an internet connection to see your progress!"));
  return false;
}

void BaseActivityIconView::ShowTip(const std::string& text) { Framework::TipsManager::Instance()->ShowTips(text, 3); }

void BaseActivityIconView::Describe(Engine::TypeBuilder<BaseActivityIconView>& type) {
  using T = BaseActivityIconView;
  type.Members<&T::_activityType, &T::_marks, &T::_exclamation, &T::_timerView, &T::IconPressed>();
}

}  // namespace Events
