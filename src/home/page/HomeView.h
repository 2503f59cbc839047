#pragma once

#include "foundation/events/EventParam.h"
#include "framework/data/flow/FlowExecutor.h"
#include "game/view/scene/BackgroundTransitionView.h"
#include "home/bars/BottomViewType1.h"
#include "home/bars/BottomViewType2.h"
#include "home/bars/TopView.h"
#include "home/page/HomeViewEvents.h"
#include "kit/features/IHomeFeatures.h"

namespace Home {

// The page between the levels. Each time that it comes back it shows, step by step, what has happened meanwhile; and
// every way into a level leads through EnterCorePlay.
class HomeView : public Engine::Component, public HomeViewEvents {
 public:
  void OnCreated() override;
  void OnStart() override;
  void OnEnabled() override { _isShowDue = true; }
  void OnLateUpdate() override;
  void OnDisabled() override;
  void OnDestroyed() override;

  void DoPageShowFlow();
  void AbortPageShowFlow() { _pageShowFlowExecutor.Abort(); }
  void EnterCorePlay(App::PreGamePopupSource source);

  static void Describe(Engine::TypeBuilder<HomeView>& type);

 private:
  void RegisterFlowChanceItemActions();
  void RefreshBars();
  void UpdateProgress();

  // The steps. Each calls `finished` once.
  void ShowLevelFinishCoinPrize(Engine::Action finished);
  void ShowFlyStarAnimation(Engine::Action finished);
  void ShowProgressFullCoinPrize(Engine::Action finished);
  Engine::Routine FlyAreaBox(Engine::Action finished);
  void ChangeBackgroundView(Engine::Action finished);
  void ShowMainStoryReward(Engine::Action finished);
  void ShowMainStoryNextPopup(Engine::Action finished);
  void ShowMainStoryGuidePopup(Engine::Action finished);
  void ShowDiskFullPopup(Engine::Action finished);
  void ShowUserSurvey(Engine::Action finished);

  void OnLevelButtonClick();
  void OnSettingButtonClick();
  void OnShowEnable();
  void OnShowNextLevel(const Foundation::EventParam* param);
  void OnStoryGoesToLevel();
  void OnStoryDisablesFlow() { _canDoPageShowFlow = false; }

  Engine::Ref<TopView> _topView;
  Engine::Ref<BottomViewType1> _bottomViewType1;
  Engine::Ref<BottomViewType2> _bottomViewType2;
  Engine::Ref<GameView::BackgroundTransitionView> _backgroundTransitionView;
  Engine::Ref<Engine::Node> _rewardBoxIconType1;  // the area's chest, where its reward begins to fly
  Engine::Ref<Engine::Node> _rewardBoxIconType2;
  Engine::Ref<Engine::Node> _storyBoxIcon;

  Framework::FlowExecutor _pageShowFlowExecutor;
  bool _isShowDue = false;  // it has come back; the rest waits until all below has as well

  static inline bool _canDoPageShowFlow = true;  // false: the next return shows nothing
  static inline bool _diskFullPopped = false;    // in this run
};

}  // namespace Home
