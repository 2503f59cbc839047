/*
 * Brings the home page up to date whenever it returns and starts levels from it. Being enabled, or
 * the HomeViewShowEnable event, only sets a flag; the next OnLateUpdate registers the steps,
 * refreshes the bars and runs the steps due for ShowHomePage. The level button, the next-level
 * event and the story all end in EnterCorePlay, which stops those steps, checks for a level and a
 * life, and goes on directly or through the popup before the level.
 */
#include "home/page/HomeView.h"

#include "foundation/events/EventBus.h"
#include "framework/popup/FullScreenClickMask.h"
#include "framework/popup/PopupManager.h"
#include "game/core/level/LevelManager.h"
#include "home/page/HomeViewHelper.h"
#include "home/popups/HomeSettingPopup.h"
#include "kit/features/IStoryFeatures.h"
#include "kit/flow/FlowChanceConst.h"
#include "kit/flow/FlowChanceManager.h"
#include "kit/scenes/SceneActions.h"
#include "player/Ferrule.h"
#include "remote/analytics/ServerLog.h"
#include "uikit/events/QVEvent.h"

namespace Home {

using App::FlowChanceConst;
using App::PreGamePopupSource;
using App::StoryEvents;
using Foundation::EventBus;
using Framework::FullScreenClickMask;
using UiKit::QVEvent;

void HomeView::OnCreated() {
  EventBus::AddListener(HomeViewShowEnable, Bind(this, &HomeView::OnShowEnable));
  EventBus::AddListener(HomeViewShowNextLevel, Bind(this, &HomeView::OnShowNextLevel));
  QVEvent::Subscribe(StoryEvents::GoToGameScene, Bind(this, &HomeView::OnStoryGoesToLevel));
  QVEvent::Subscribe(StoryEvents::TemporarilyDisableFlow, Bind(this, &HomeView::OnStoryDisablesFlow));

  // The entrance type decides which bottom bar is active; RefreshBars and UpdateProgress still
  // update both.
  const int entrance = HomeViewHelper::StorySceneEntranceType();
  _bottomViewType1->Owner()->SetActive(entrance == HomeViewHelper::ByIcon);
  _bottomViewType2->Owner()->SetActive(entrance == HomeViewHelper::ByButton);
  _pageShowFlowExecutor.SetInteractionAction([] { FullScreenClickMask::Instance()->Hide(); },
                                             [] { FullScreenClickMask::Instance()->Show(); });
}

// Takes back the four subscriptions of OnCreated; one added there needs its counterpart here.
void HomeView::OnDestroyed() {
  EventBus::RemoveListener(HomeViewShowEnable, Bind(this, &HomeView::OnShowEnable));
  EventBus::RemoveListener(HomeViewShowNextLevel, Bind(this, &HomeView::OnShowNextLevel));
  QVEvent::UnSubscribe(StoryEvents::GoToGameScene, Bind(this, &HomeView::OnStoryGoesToLevel));
  QVEvent::UnSubscribe(StoryEvents::TemporarilyDisableFlow, Bind(this, &HomeView::OnStoryDisablesFlow));
}

void HomeView::OnStart() { _backgroundTransitionView->InitImage(); }

void HomeView::OnLateUpdate() {
  // Clears the flag before the work starts. Several requests before this point give a single show,
  // and one raised during the work is kept for the next late update.
  if (!std::exchange(_isShowDue, false)) return;
  RegisterFlowChanceItemActions();
  RefreshBars();
  DoPageShowFlow();
}

// What is under way must not go on behind a level, nor keep touches from it.
void HomeView::OnDisabled() { _pageShowFlowExecutor.Reset(); }

void HomeView::RefreshBars() {
  _topView->RefreshCoin();
  _topView->RefreshStar();
  _bottomViewType1->UpdateState();
  _bottomViewType2->UpdateState();
  UpdateProgress();
}

void HomeView::UpdateProgress() {
  _bottomViewType1->UpdateProgress();
  _bottomViewType2->UpdateProgress();
}

void HomeView::RegisterFlowChanceItemActions() {
  // Ties a step to this page under the name by which the flow finds it. The last argument tells
  // whether the player may touch the screen meanwhile: the popups pass true; the level's coins,
  // the flying star and the background pass false.
  const auto add = [this](const char* name, void (HomeView::*step)(Engine::Action), bool isInteractable) {
    App::FlowChanceManager::Instance().RegisterItemAction(name, Bind(this, step), isInteractable);
  };
  add(FlowChanceConst::ShowLevelFinishCoinPrize, &HomeView::ShowLevelFinishCoinPrize, false);
  add(FlowChanceConst::ShowFlyStarAnimation, &HomeView::ShowFlyStarAnimation, false);
  add(FlowChanceConst::ShowProgressFullCoinPrize, &HomeView::ShowProgressFullCoinPrize, true);
  add(FlowChanceConst::HomeChangeBackgroundImage, &HomeView::ChangeBackgroundView, false);
  add(FlowChanceConst::ShowMainStoryReward, &HomeView::ShowMainStoryReward, true);
  add(FlowChanceConst::ShowMainStoryNextLevelPopup, &HomeView::ShowMainStoryNextPopup, true);
  add(FlowChanceConst::ShowMainStoryGuidePopup, &HomeView::ShowMainStoryGuidePopup, true);
  add(FlowChanceConst::ShowDiskFullPopup, &HomeView::ShowDiskFullPopup, true);
  add(FlowChanceConst::ShowUserSurveyPopup, &HomeView::ShowUserSurvey, true);
}

void HomeView::DoPageShowFlow() {
  // A story's request to skip the flow holds for one call: this reads the flag and sets it back to
  // true. The flag is static, so it also lasts when the page is created anew in between.
  if (!std::exchange(_canDoPageShowFlow, true)) return;
  // Drops what is left of an earlier run, so that its steps do not mix with the new ones.
  _pageShowFlowExecutor.Reset();
  for (auto& step : App::FlowChanceManager::Instance().GetFlowActionsByChance(FlowChanceConst::ShowHomePage)) {
    _pageShowFlowExecutor.AppendFlow(std::move(step));
  }
  // Starts only after every step has been appended, which keeps them in the order the manager
  // gave.
  _pageShowFlowExecutor.Resume();
}

void HomeView::EnterCorePlay(PreGamePopupSource source) {
  _pageShowFlowExecutor.Reset();  // its next popup would come along into the level
  _topView->EnterCorePlay();
  // Checked before the lives, so a player who has finished all levels is not asked to buy a life
  // for nothing.
  if (!GameCore::LevelManager::Instance().HasNextLevel()) return App::SceneActions::TellThatNoLevelIsLeft();
  // Without a life the way ends at the offer; this call does not go on to the level.
  if (Player::Ferrule::RootAttr().life.current_life <= 0) {
    return HomeViewHelper::DoAskToBuyLife(NoMoreSpacePopupTitleType::NoMoreLife,
                                          Bind(_topView.Get(), &TopView::RefreshCoin));
  }
  auto& boosters = App::IHomeFeatures::Current();
  // Set before the ways part, so the source is known with the popup and without it.
  boosters.SetEnterGamePlayerSource(source);
  if (!boosters.IsPreGamePopupOn()) return HomeViewHelper::GotoNextLevel();
  // The level begins only if the popup reports that the player plays; otherwise the player stays
  // on this page.
  boosters.PushPreGamePopup(source, [](bool plays) {
    if (plays) HomeViewHelper::GotoNextLevel();
  });
}

void HomeView::OnLevelButtonClick() {
  // Logged before the checks in EnterCorePlay, so taps that end at a missing life or level count
  // as well.
  Remote::ServerLog::Log(Remote::Platform::ES, "home_level_click",
                         {{"level_index", GameCore::LevelManager::Instance().GetCurrentLevelIndex()}});
  EnterCorePlay(PreGamePopupSource::home);
}

void HomeView::OnSettingButtonClick() { Framework::PopupManager::Instance().Push<HomeSettingPopup>(); }

// Only marks the show as due, so it runs in OnLateUpdate just as after a real return.
void HomeView::OnShowEnable() { _isShowDue = true; }

void HomeView::OnShowNextLevel(const Foundation::EventParam* param) {
  // The cast gives null for a missing parameter or one of another type, and such an event is
  // ignored.
  const auto* source = dynamic_cast<const Foundation::GenericEventParam<PreGamePopupSource>*>(param);
  if (source) EnterCorePlay(source->P1);
}

void HomeView::OnStoryGoesToLevel() { EnterCorePlay(PreGamePopupSource::story); }

void HomeView::Describe(Engine::TypeBuilder<HomeView>& type) {
  using T = HomeView;
  type.Members<&T::_topView, &T::_bottomViewType1, &T::_bottomViewType2, &T::_backgroundTransitionView,
               &T::_rewardBoxIconType1, &T::_rewardBoxIconType2, &T::_storyBoxIcon, &T::OnLevelButtonClick,
               &T::OnSettingButtonClick>();
}

}  // namespace Home
