#pragma once

#include "events/entrance/ActivityTimerView.h"
#include "events/entrance/EventGuidePopup.h"
#include "events/leaderboard/LeaderboardCellView.h"
#include "events/rules/leaderboard/LeaderboardSystem.h"
#include "framework/list/IAPScrollView.h"
#include "framework/popup/PopupBaseV2.h"
#include "framework/popup/PopupManager.h"

namespace Events {

// The table of ranks of an event, with the way into the next level while it runs, and to the reward when it is over.
class LeaderboardPopup : public Framework::PopupBaseV2<Framework::PopupNoneParam> {
 public:
  void OnCreated() override;
  void OnLateUpdate() override;
  static void Describe(Engine::TypeBuilder<LeaderboardPopup>& type);

 protected:
  explicit LeaderboardPopup(Player::ActivityType type) : _type(type) {}

  Engine::Vec2 GetContentScale() const override;
  void FitScreen() override;
  void WillAppear() override;
  void WillDisappear() override;

 private:
  void Refresh();  // brings the competitors up to date, then all that shows them
  void ShowRows();
  void ShowResult(bool isOver);
  void PlayButtonPressed();
  void CloseButtonPressed() { Framework::PopupManager::Instance().Pop(this); }
  void ShowClaimPopup(const Player::Reward2& content);

  LeaderboardSystem& Rules() const;

  // Insets: between the edges of the screen and those of the view, above and below.
  Engine::Ref<Engine::SpriteView> _board;
  Engine::Sprite::Ptr _runningBoard, _finishedBoard;
  Engine::Vec2 _boardInsets;
  Engine::Ref<Framework::IAPScrollView> _list;
  Engine::Vec2 _listInsets, _finishedListInsets;
  Engine::Ref<Home::AssetsBubblePopup> _bubble;
  // At the foot of the list, as long as the player's own row lies further down. May be missing.
  Engine::Ref<LeaderboardCellView> _ownRow;

  Engine::Ref<Engine::Node> _result;  // when the event is over
  Engine::Ref<Engine::TextView> _rankText;
  Engine::Ref<Home::CommonRewardBoxIconView> _rewardBox;
  Engine::Ref<Engine::Node> _rewardNone;

  Engine::Ref<Engine::TextView> _playText;
  Engine::Ref<Engine::Node> _closeButton;
  Engine::Ref<ActivityTimerView> _timerView;

  Player::ActivityType _type;
  Engine::Ref<Framework::BaseScrollCell> _ownCell;  // in the list
};

class GoldenCupPopup : public LeaderboardPopup {
 public:
  GoldenCupPopup() : LeaderboardPopup(Player::ActivityType::GoldenCup) {}
  static void Describe(Engine::TypeBuilder<GoldenCupPopup>& type) {
    type.Base<LeaderboardPopup>();
    type.Members<&GoldenCupPopup::HelpButtonPressed>();
  }

 private:
  void HelpButtonPressed() { Framework::PopupManager::Instance().Push<GoldenCupGuidePopup>(); }
};

class FlowerFestivalPopup : public LeaderboardPopup {
 public:
  FlowerFestivalPopup() : LeaderboardPopup(Player::ActivityType::FlowerFestival) {}
  static void Describe(Engine::TypeBuilder<FlowerFestivalPopup>& type) { type.Base<LeaderboardPopup>(); }
};

}  // namespace Events
