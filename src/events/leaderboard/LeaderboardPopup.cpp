/*
 * Shows the ranking of one event and leads on from it to the next level or the prize. WillAppear()
 * and the timer both run Refresh(), which updates the event, picks the running or finished look,
 * fits the views to the screen and fills the rows. OnLateUpdate() then decides whether the fixed
 * copy of the player's row is visible. What the play button does depends on which rewards are
 * still available.
 */
#include "events/leaderboard/LeaderboardPopup.h"

#include <algorithm>

#include "events/leaderboard/LeaderboardFlow.h"
#include "events/leaderboard/LeaderboardSkin.h"
#include "events/rules/engine/ActivityClaim.h"
#include "foundation/events/EventBus.h"
#include "foundation/events/EventParam.h"
#include "framework/layout/LayoutControl.h"
#include "framework/popup/PopupManager.h"
#include "home/page/HomeViewEvents.h"
#include "home/reward/AssetsPopup.h"
#include "player/Request.h"
#include "remote/config/LanguageManager.h"

namespace Events {

using Framework::PopupManager;
using Player::ActivityState;
using Player::TaskRewardState;

namespace {

// On lower ones everything becomes smaller, or no row would be left.
constexpr float LowestScreen = 18;

// Gives the view the height between two lines that lie so far from the upper and the lower edge of the screen.
void Stretch(Engine::SpriteView& view, Engine::Vec2 insets) {
  // On a screen 20 high with insets 3 above and 2 below, the view is 15 high and its centre moves
  // to -0.5. It then reaches from 7 down to -8, which is 3 and 2 from the edges at 10 and -10. A
  // screen 16 high counts as 18.
  const float screen = std::max(Framework::LayoutControl::GetScreenSize().Y, LowestScreen);
  view.SetSize({view.Size().X, screen - insets.X - insets.Y});
  view.Owner()->SetLocalPosition({0, (insets.Y - insets.X) / 2});
}

}  // namespace

LeaderboardSystem& LeaderboardPopup::Rules() const { return Player::Request::GetSystem<LeaderboardSystem>(_type); }

Engine::Vec2 LeaderboardPopup::GetContentScale() const { return ScaleFor(LowestScreen); }

void LeaderboardPopup::OnCreated() {
  contentTransform->SetLocalScale(GetContentScale());  // before its parts take their places
  for (const auto& row : _list->SampleCells) _list->ScrollView->ScrollsMask->SetMaskAll(*row->Owner());
}

void LeaderboardPopup::WillAppear() {
  Refresh();
  // The timer calls Refresh() too, so that method has to work on a popup that is already open and
  // filled.
  _timerView->Init(_type, Bind(this, &LeaderboardPopup::Refresh));
}

// Counterpart of WillAppear(): the timer holds a callback into this popup and is released with the
// list.
void LeaderboardPopup::WillDisappear() {
  _timerView->Release();
  _list->Release();
  _bubble->OnClickClose();
}

// The order matters. The action comes first because everything below reads its result.
// ShowResult() switches _result, from which FitScreen() chooses the insets of the list, and the
// window has its size before ShowRows() fills it.
void LeaderboardPopup::Refresh() {
  Player::Ferrule::DoAction("open_activity", _type);
  const bool isOver = Player::Request::GetInfo<Player::IInfo>(_type)->GetState() > ActivityState::Active;
  _board->SetSprite(isOver ? _finishedBoard : _runningBoard);
  ShowResult(isOver);
  FitScreen();
  ShowRows();
}

void LeaderboardPopup::FitScreen() {
  Stretch(*_board, _boardInsets);
  Engine::SpriteView& window = *_list->ScrollView->ScrollRenderer;
  Stretch(window, _result->IsActive() ? _finishedListInsets : _listInsets);
  _list->ScrollView->SetViewSize(window.Size());
  if (_ownRow) _ownRow->Owner()->SetActive(true);  // hidden it would keep the place that it had in another window
}

// Builds the whole list anew: a space, one row for each player, a space.
void LeaderboardPopup::ShowRows() {
  const LeaderboardSystem& rules = Rules();
  const auto& rewards = rules.GetRankRewards();
  Framework::IAPScrollView::Metas rows{std::make_shared<LeaderboardCellMeta>(LeaderboardCellMeta::TopType)};
  for (const LeaderboardPlayer& player : rules.GetAllPlayers()) {
    // The space at the top already takes index 0, so the size before adding a row is that player's
    // place: 1 for the first.
    const size_t place = rows.size();
    const bool isOwn = player.IsCurrentUser();
    auto row = std::make_shared<LeaderboardCellMeta>(isOwn ? LeaderboardCellMeta::OwnType
                                                           : LeaderboardCellMeta::OtherPlayerType);
    row->Place = static_cast<int>(place);
    row->Name = player.Name;
    row->Count = LeaderboardSkin::Of(_type).ShownCount(player.CupCount);
    // With rewards for 3 places, place 3 reads rewards[2], and place 4 stays without one, which
    // hides its box.
    if (place <= rewards.size()) row->Reward = rewards[place - 1].GetTaskReward();
    // The fixed row shares the meta of the row in the list, so both show the same.
    if (isOwn && _ownRow) _ownRow->InitUi(row);
    rows.push_back(std::move(row));
  }
  rows.push_back(std::make_shared<LeaderboardCellMeta>(LeaderboardCellMeta::BottomType));
  _list->UpdateData(rows, false);
  // Rank 0 is cell 1, again because of the space at the top. This relies on the players coming in
  // order of rank, and on the list having been updated just before.
  _ownCell = _list->Cells()[rules.GetCurrentRank() + 1];
}

void LeaderboardPopup::ShowResult(bool isOver) {
  const DefaultTaskReward& reward = Rules().GetCurrentRankReward();
  const auto content = reward.GetTaskReward();
  _result->SetActive(isOver);
  _rankText->SetText("#" + std::to_string(Rules().GetCurrentRank() + 1));
  _rewardNone->SetActive(!content);
  _rewardBox->Owner()->SetActive(false);
  if (content) _rewardBox->UpdateInvertedSprite(LeaderboardCellMeta::BoxOf(*content));

  // Who has something to claim cannot go past it.
  _closeButton->SetActive(reward.GetTaskRewardState() != TaskRewardState::Available);
  auto& texts = Remote::LanguageManager::Instance();
  // An event that ended without a prize for this place offers "Continue", like a running one.
  _playText->SetText(isOver && content ? texts.GetTextWithId(151010, "Claim")
                                       : texts.GetTextWithId(151011, "Continue"));
}

void LeaderboardPopup::OnLateUpdate() {
  if (!_ownRow || !_ownCell) return;
  // Y grows upwards, so a smaller Y means that the player's row in the list lies below the fixed
  // one. Scrolling changes this, hence the check on each late update.
  const bool isFurtherDown = _ownCell->Owner()->WorldPosition().Y < _ownRow->Owner()->WorldPosition().Y;
  _ownRow->Owner()->SetActive(isFurtherDown && !_result->IsActive());
}

// An open join reward goes first and leaves the table on screen; once it is claimed, the next
// press reaches the prize. A prize with content opens its own popup above this one. In the other
// cases the table closes: with nothing to claim it leads to the next level, and a claimable place
// without content is claimed silently.
void LeaderboardPopup::PlayButtonPressed() {
  const DefaultTaskReward& reward = Rules().GetCurrentRankReward();
  const auto content = reward.GetTaskReward();
  const bool canClaim = reward.GetTaskRewardState() == TaskRewardState::Available;
  const DefaultTaskReward& joinReward = Rules().GetJoinReward();
  if (canClaim && joinReward.GetTaskRewardState() == TaskRewardState::Available && joinReward.GetTaskReward()) {
    return LeaderboardFlow::ShowIntro(_type, {});  // the place ends the event, and what is open then is lost
  }
  if (canClaim && content) return ShowClaimPopup(*content);
  PopupManager::Instance().Pop(this);
  if (!canClaim) {
    using Param = Foundation::GenericEventParam<App::PreGamePopupSource>;
    Foundation::EventBus::Trigger(Home::HomeViewEvents::HomeViewShowNextLevel,
                                  Param(LeaderboardSkin::Of(_type).Source));
  } else {
    ActivityClaim::Claim(_type, LeaderboardSystem::RankTaskID, 0, {});
  }
}

// Whoever waits for the ranking to close waits for the prize, too.
void LeaderboardPopup::ShowClaimPopup(const Player::Reward2& content) {
  auto param = std::make_shared<Home::AssetPopupParam>();
  param->PopupType = Home::AssetsPopupType::MultiAssets;
  param->Reward = content;
  param->InputPosition = {2, 5};
  // The content is copied, as the reference would not outlive this call. The type is captured
  // instead of this, so the claim does not depend on the popup.
  param->OnClick = [type = _type, content] { ActivityClaim::Claim(type, LeaderboardSystem::RankTaskID, 0, content); };
  // The table closes only after the popup with the prize has finished.
  PopupManager::Instance().Push<Home::AssetsPopup>(param, Bind(this, &LeaderboardPopup::CloseButtonPressed));
}

void LeaderboardPopup::Describe(Engine::TypeBuilder<LeaderboardPopup>& type) {
  using T = LeaderboardPopup;
  type.Base<PopupBase>();
  type.Members<&T::_board, &T::_runningBoard, &T::_finishedBoard, &T::_boardInsets, &T::_list, &T::_listInsets,
               &T::_finishedListInsets, &T::_bubble, &T::_ownRow, &T::_result, &T::_rankText, &T::_rewardBox,
               &T::_rewardNone, &T::_playText, &T::_closeButton, &T::_timerView, &T::PlayButtonPressed,
               &T::CloseButtonPressed>();
}

}  // namespace Events
