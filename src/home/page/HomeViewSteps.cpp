// What the home page shows by itself when the player comes back to it.

#include <algorithm>
#include <stdexcept>

#include "foundation/log/LogManager.h"
#include "framework/popup/FullScreenClickMask.h"
#include "framework/popup/PopupManager.h"
#include "game/core/DropCoinData.h"
#include "home/page/HomeView.h"
#include "home/page/HomeViewDataPersistence.h"
#include "home/page/HomeViewHelper.h"
#include "home/popups/DiskFullPopup.h"
#include "home/popups/DiskUtils.h"
#include "home/popups/NextLevelPopup.h"
#include "home/reward/FlyBoxHelper.h"
#include "kit/features/IEventFeatures.h"
#include "kit/features/IStoryFeatures.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/config/ClientConfig.h"
#include "player/reward/RewardHelper.h"

namespace Home {

using App::IStoryFeatures;
using Player::ClientConfig;
using Player::Ferrule;

namespace {

constexpr float SecondsBeforeBoxFlies = 0.2f;

// Throws when the text is no reward, or one that can never be granted.
void CheckReward(const std::string& text) {
  // One such asset anywhere in the content is enough to refuse the whole reward.
  const auto isBox = [](const Player::Asset2& asset) { return asset.Type == Player::AssetType::UnboxImmediately; };
  if (std::ranges::any_of(Player::RewardHelper::ParseReward(text).Content, isBox)) {
    throw std::invalid_argument("a box within a box");
  }
}

// Keeps touches away as long as it lives.
struct TouchBlock {
  TouchBlock() { Framework::FullScreenClickMask::Instance()->Show(); }
  ~TouchBlock() {
    // The mask is looked up again and tested, since it may be gone by the time a routine ends and
    // its block is destroyed.
    if (auto* mask = Framework::FullScreenClickMask::Instance()) mask->Hide();
  }
  TouchBlock(const TouchBlock&) = delete;
};

}  // namespace

// Plays the coins won in a level into the top bar. Like the other steps here it takes a
// continuation, and each way out has to call it or hand it on, or the steps that follow would
// never start.
void HomeView::ShowLevelFinishCoinPrize(Engine::Action finished) {
  const int prize = HomeViewDataPersistence::GetLevelPassRewardCoin();
  if (prize <= 0) return finished();
  _topView->RefreshCoin();
  const int coins = Ferrule::RootAttr().currency.current_coin;
  // The two numbers add up to the balance, which already holds the prize: 150 coins with a prize
  // of 40 give 110 and 40. If only 30 are left they give 0 and 30, so the count neither starts
  // below zero nor ends above the balance.
  _topView->DoCoinClaimedAnimation(std::max(0, coins - prize), std::min(coins, prize), [finished] {
    // Cleared only when the animation reports its end, and before the flow goes on, so that the
    // next visit finds no prize to show.
    HomeViewDataPersistence::SetlLevelPassRewardCoin(0);
    finished();
  });
  GameCore::DropCoinData::CleanCoinSum();
}

// Stars fly to wherever the story is entered from: the story feature's icon, or else the top bar.
void HomeView::ShowFlyStarAnimation(Engine::Action finished) {
  const bool isEnteredByIcon = HomeViewHelper::StorySceneEntranceType() == HomeViewHelper::ByIcon;
  isEnteredByIcon ? IStoryFeatures::Current().FlyStarsToIcon(std::move(finished))
                  : _topView->DoStarFlyAnimation(std::move(finished));
}

void HomeView::ShowProgressFullCoinPrize(Engine::Action finished) {
  // Both must hold: the switch for area rewards is on and the player's state says that a reward is
  // waiting.
  const bool isDue = Player::Request::GetLevelAreaRewardSwitch() &&
                     Ferrule::RootAttr().area.reward_claimed_state == Player::AreaRewardClaimState::HasReward;
  if (!isDue) return finished();
  // The routine takes over the continuation and calls it once the box has been played.
  StartRoutine(FlyAreaBox(std::move(finished)));
}

Engine::Routine HomeView::FlyAreaBox(Engine::Action finished) {
  {
    // The inner scope ends the block right after the wait, so touches work again before the reward
    // is shown and the player can tap it.
    const TouchBlock block;
    co_await Engine::Seconds(SecondsBeforeBoxFlies);
  }
  const bool hasIcon = HomeViewHelper::StorySceneEntranceType() == HomeViewHelper::ByIcon;
  // Each entrance type has its own chest on the page. If the one wanted is missing, the box starts
  // from the default point instead.
  const auto& chest = hasIcon ? _rewardBoxIconType1 : _rewardBoxIconType2;
  // The flow goes on first; then coins and progress are drawn again, because claiming the reward
  // has changed what they show.
  const Engine::Action end = Bind(this, [this, finished] {
    finished();
    _topView->RefreshCoin();
    UpdateProgress();
  });
  // The claim is passed in as an action of its own, apart from the end, so the helper decides when
  // the reward is granted.
  FlyBoxHelper::PlayGetLevelReward(
      end, [] { Ferrule::DoAction("reward_claim_by_id"); }, chest ? chest->WorldPosition() : Engine::Vec2());
}

void HomeView::ShowMainStoryReward(Engine::Action finished) {
  // A copy, because the claim below may change the player's data while the text is still in use.
  const std::string reward = Ferrule::RootAttr().story.reward;
  if (reward.empty()) return finished();
  // Guard turns a throw from CheckReward into false, so a bad text ends up in the log instead of
  // breaking the flow.
  const bool isReward = Foundation::LogManager::Guard("Story reward " + reward, "Home", Foundation::FatalLevel::P1,
                                                      [&] { CheckReward(reward); });
  // A reward that cannot be granted is dropped and the flow goes on; otherwise the same text would
  // be met again at each return.
  if (!isReward) {
    Ferrule::DoAction("forget_story_reward");
    return finished();
  }
  const bool isEnteredByIcon = HomeViewHelper::StorySceneEntranceType() == HomeViewHelper::ByIcon;
  // Only the button entrance has a box on the page to fly from; with the icon, or without that
  // box, the default point is passed.
  FlyBoxHelper::PlayGetMainStoryReward(
      std::move(finished), [] { Ferrule::DoAction("claim_story_reward"); }, reward,
      isEnteredByIcon || !_storyBoxIcon ? Engine::Vec2() : _storyBoxIcon->WorldPosition());
}

void HomeView::ChangeBackgroundView(Engine::Action finished) {
  _backgroundTransitionView->UpdateImage(std::move(finished));
}

void HomeView::ShowMainStoryNextPopup(Engine::Action finished) {
  if (!IStoryFeatures::Current().TakeSceneListDue()) return finished();
  // Handed to the popup as its second way out: it ends the whole sequence of steps, where finished
  // would go on to the next one.
  const Engine::Action abort = Bind(this, &HomeView::AbortPageShowFlow);
  // The config picks the popup: 1, also the default, shows the scene list, 2 the popup for a new
  // story, and any other number shows nothing and goes on.
  switch (ClientConfig::GameIntValue("story_scene_finish_popup_type", 1)) {
    case 1: return IStoryFeatures::Current().ShowSceneListPopup(finished, abort);
    case 2:  // "New story unlocked!"
      // There is nothing to announce unless the next story is open.
      if (!IStoryFeatures::Current().GetProgress().IsOpen) return finished();
      return NextLevelPopup::ShowNextLevelPopup(finished, abort, NextLevelPopupType::FinishOneStory);
    default: finished();
  }
}

void HomeView::ShowMainStoryGuidePopup(Engine::Action finished) {
  IStoryFeatures::Current().ShowSceneGuidePopup(std::move(finished), Bind(this, &HomeView::AbortPageShowFlow));
}

void HomeView::ShowDiskFullPopup(Engine::Action finished) {
  // The flag is set at the first call whatever the check finds, so this view looks at the disk
  // once and later calls go straight on.
  if (std::exchange(_diskFullPopped, true)) return finished();
  const int free = DiskUtils::CheckAvailableSpaceInMainThread();
  // With a limit of 200, 150 free shows the popup while 200 does not, and neither does -1, which
  // means unknown. Without a configured limit the default 0 keeps it from ever showing.
  if (free < 0 || free >= ClientConfig::GameIntValue("disk_full_limit", 0)) return finished();
  Framework::PopupManager::Instance().Push<DiskFullPopup>(std::make_shared<DiskFullPopupParam>(free),
                                                          std::move(finished));
}

void HomeView::ShowUserSurvey(Engine::Action finished) {
  App::IEventFeatures::Current().TryToShowUserSurvey(std::move(finished));
}

}  // namespace Home
