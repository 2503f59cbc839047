/*
 * Keeps the icon of the pass in step with its rules: the ring, the number of rewards, and the
 * prompt that replaces the time. _lastTaskId is the stage last shown. While it lies behind the
 * current one and the helper's flag is up, the ring is held full; TilePassPopup lowers the flag,
 * and the next refresh catches up.
 */
#include "events/pass/TilePassIconView.h"

#include "events/pass/TilePassPopup.h"
#include "events/rules/track/TilePassSystem.h"
#include "events/track/StageProgress.h"
#include "framework/popup/PopupManager.h"
#include "kit/features/TilePassIconHelper.h"
#include "player/Request.h"
#include "remote/config/LanguageManager.h"

namespace Events {

using App::TilePassIconHelper;
using Player::ActivityState;

TilePassSystem& TilePassIconView::Rules() {
  return Player::Request::GetSystem<TilePassSystem>(Player::ActivityType::TilePass);
}

void TilePassIconView::OnInit() {
  CollectingIconView::OnInit();
  // Starting from the current stage means that only stages completed from now on are held full.
  _lastTaskId = CurrentTaskId();
  // TilePassPopup asks for this update when it closes.
  TilePassIconHelper::AddUpdateIconViewAction(Bind(this, &TilePassIconView::UpdateView));
}

int TilePassIconView::CountItems() const { return Rules().GetTotalKeysCount(); }

int TilePassIconView::CurrentTaskId() const {
  const PveTask* stage = Rules().GetCurrentTask();
  return stage ? stage->GetTaskId() : -1;
}

bool TilePassIconView::HasCompletedStage() const {
  // This needs task ids that grow along the pass: going from 3 to 4 counts as a completed stage.
  // Without a current stage the id is -1, which is not greater than the last one.
  return TilePassIconHelper::ShouldShowOpen() && _lastTaskId != -1 && _lastTaskId < CurrentTaskId();
}

void TilePassIconView::RefreshCollected() {
  const bool isFull = HasCompletedStage();
  // While the ring is held full the old id must stay, or the next refresh would take the stage as
  // seen.
  if (!isFull) _lastTaskId = CurrentTaskId();
  // The ends of the ring lie behind the countdown.
  constexpr float Hidden = 0.11f;
  const float share = isFull ? 1 : StageProgress::Of(Rules().GetCurrentTask()).Share();
  // A share of 0 gives 0.11, 0.5 gives 0.11 + 0.5 * 0.78 = 0.5, and 1 gives 0.89, so the whole
  // range stays in sight.
  _circleProgress->UpdateProgress(Hidden + share * (1 - 2 * Hidden));

  const int rewards = GetUnclaimedRewardCount();
  _rewardNumber->SetActive(State() == ActivityState::Active && rewards > 0);
  _rewardCountText->SetText(std::to_string(rewards));
  const bool isPrompting = isFull && rewards > 0 && State() == ActivityState::Active;
  _openText->SetActive(isPrompting);
  _time->SetActive(!isPrompting);
}

// While the pass runs, the number of rewards stands there.
bool TilePassIconView::HasExclamationMark() {
  return State() != ActivityState::Active && CollectingIconView::HasExclamationMark();
}

void TilePassIconView::IconPressed() {
  if (!CheckNetwork(151012)) return;
  if (State() == ActivityState::CanJoin) {
    ShowTip(Remote::LanguageManager::Instance().GetTextWithId(
        151002, "Win levels to earn cups and compete with other players for amazing rewards!"));
  } else if (State() != ActivityState::NotEnable) {
    // An expired pass opens too, since rewards may still wait in it.
    Framework::PopupManager::Instance().Push<TilePassPopup>();
  }
}

void TilePassIconView::Describe(Engine::TypeBuilder<TilePassIconView>& type) {
  using T = TilePassIconView;
  type.Base<CollectingIconView>();
  type.Members<&T::_circleProgress, &T::_rewardNumber, &T::_rewardCountText, &T::_openText, &T::_time>();
}

}  // namespace Events
