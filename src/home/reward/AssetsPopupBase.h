#pragma once

#include <string>

#include "home/reward/AssetPopupParam.h"
#include "home/reward/CommonRewardItemMoveHelper.h"
#include "home/reward/CommonRewardTipView.h"
#include "home/reward/CommonRewardTitleView.h"
#include "player/reward/CommonRewardData.h"

namespace Home {

// Shows one kind of reward: its items with a title and a tip, which fly to where they are collected at the player's
// tap. AssetsPopup has one for each kind; screens may also have one of their own.
class AssetsPopupBase : public Engine::Component {
 public:
  AssetsPopupType Type() const { return _selfPopupType; }

  virtual void Show(const AssetPopupParam& param);
  virtual void Hide() { Owner()->SetActive(false); }
  virtual void ClickForContinue();  // a tap
  void OnTapped() { ClickForContinue(); }

  void OnDisabled() override;
  static void Describe(Engine::TypeBuilder<AssetsPopupBase>& type);

 protected:
  virtual void PlayEnterAnimation();
  virtual int GetLimitMaxCount() const { return 0; }
  virtual void BuildAsg() {}
  virtual void PlayAsg();

  void Begin(const AssetPopupParam& param);
  bool TryGetShowData();     // false, and hidden, when the reward is empty
  int GetItemCount() const;  // that are shown
  void BuildAsgAndPlay();
  void PlayHideAnimation();
  // At the claiming tap. False for every further one.
  bool Claim();

  // A copy of a template beside it, until the end of the show.
  Engine::Node& MakeCopy(const Engine::Node& sample);
  CommonRewardItemMoveHelper& MakeItem(const Player::CommonRewardItemData& item);
  // Where the item with this number, from 1, has its place among so many.
  static Engine::Node& GetSlot(Engine::Node& slots, int count, int number);
  CommonRewardItemMoveHelper::Landing LandingOf(const Player::CommonRewardItemData& item, bool isProp) const;

  AssetPopupParam Param;
  Player::CommonRewardData RewardData;
  Engine::Ref<App::AnimationScriptGroup> Asg;
  bool CanClick = false;

  Engine::Ref<CommonRewardTitleView> _titleView;
  Engine::Ref<CommonRewardTipView> _tipView;
  Engine::Ref<Engine::Node> _rewardItem;     // the template of an item
  Engine::Ref<Engine::Node> _rewardPosList;  // the slots: "RewardItemList3/ListItem3_1" for the first one of three

 private:
  AssetsPopupType _selfPopupType = AssetsPopupType::None;
  std::vector<Engine::Ref<Engine::Node>> _copies;
  bool _isClaimed = false;
};

}  // namespace Home
