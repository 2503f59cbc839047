/*
 * Shows the player's rank on the icon and decides what a tap opens. The rank is written in
 * RefreshCollected(), which the base class calls once the flight of new cups is over or not
 * needed, so the number does not run ahead of the animation.
 */
#include "events/leaderboard/LeaderboardIconView.h"

#include "events/leaderboard/LeaderboardSkin.h"
#include "framework/popup/PopupManager.h"
#include "player/Request.h"
#include "remote/config/LanguageManager.h"

namespace Events {

using Player::ActivityState;

LeaderboardSystem& LeaderboardIconView::Rules() const {
  return Player::Request::GetSystem<LeaderboardSystem>(GetActivityType());
}

void LeaderboardIconView::RefreshCollected() {
  _rank->SetActive(State() >= ActivityState::Active);
  // Ranks count from 0, so rank 0 is shown as "#1".
  _rankText->SetText("#" + std::to_string(Rules().GetCurrentRank() + 1));
}

void LeaderboardIconView::IconPressed() {
  const LeaderboardSkin& skin = LeaderboardSkin::Of(GetActivityType());
  if (!CheckNetwork(skin.OfflineTip)) return;
  // Before the player has joined there is no table to open, only a tip on how to join.
  if (State() == ActivityState::CanJoin) {
    ShowTip(Remote::LanguageManager::Instance().GetTextWithId(skin.JoinTip, skin.EnglishJoinTip));
  } else if (State() != ActivityState::NotEnable) {
    Framework::PopupManager::Instance().Push(skin.Popup);
  }
}

void LeaderboardIconView::Describe(Engine::TypeBuilder<LeaderboardIconView>& type) {
  type.Base<CollectingIconView>();
  type.Members<&LeaderboardIconView::_rank, &LeaderboardIconView::_rankText>();
}

}  // namespace Events
