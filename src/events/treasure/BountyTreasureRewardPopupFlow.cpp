/*
 * Offers the waiting rewards of a hunt in one popup, as a step of the flow. Register binds the
 * step to an activity type; when it runs, ShowBountyTreasureIntro gathers the rewards of available
 * stages and pushes the popup, whose click claims them. The flow goes on through finished, which
 * is called at once if there is nothing to show and is otherwise handed to the popup manager.
 */
#include "events/treasure/BountyTreasureRewardPopupFlow.h"

#include "events/rules/track/PveSystem.h"
#include "framework/popup/PopupManager.h"
#include "home/reward/AssetsPopup.h"
#include "kit/flow/FlowChanceManager.h"
#include "player/Request.h"

namespace Events {

using Player::ActivityType;

namespace {

// In the order of their stages.
std::vector<const PveTask*> StagesToPay(ActivityType type) {
  // A list of its own, so claiming while walking through it does not change which stages are
  // visited.
  auto stages = Player::Request::GetSystem<PveSystem>(type).GetTasks();
  std::erase_if(stages, [](const PveTask* stage) {
    return stage->GetFreeReward().GetTaskRewardState() != Player::TaskRewardState::Available;
  });
  return stages;
}

}  // namespace

void BountyTreasureRewardPopupFlow::Register(const std::string& step, ActivityType type) {
  App::FlowChanceManager::Instance().RegisterItemAction(
      step, [type](Engine::Action finished) { ShowBountyTreasureIntro(type, std::move(finished)); }, true);
}

void BountyTreasureRewardPopupFlow::ShowBountyTreasureIntro(ActivityType type, Engine::Action finished) {
  constexpr int OneRewardText = 151119;
  constexpr int SeveralRewardsText = 151120;
  constexpr int TapToClaimText = 104005;
  std::vector<Player::Reward2> rewards;
  for (const PveTask* stage : StagesToPay(type)) {
    if (const auto reward = stage->GetFreeReward().GetTaskReward()) rewards.push_back(*reward);
  }
  if (rewards.empty()) return finished();  // a table without any may not be whole: they wait for it
  auto param = std::make_shared<Home::AssetPopupParam>();
  // The popup takes the first reward apart from the others: of three, one goes here and two into
  // ExtraRewards. The check for empty above makes front() valid.
  param->Reward = rewards.front();
  param->ExtraRewards.assign(rewards.begin() + 1, rewards.end());
  param->TitleId = rewards.size() > 1 ? SeveralRewardsText : OneRewardText;
  param->TipId = TapToClaimText;
  // Holds only the type. The stages are looked up again at the click, so their state at that
  // moment decides what is claimed.
  param->OnClick = [type] { ClaimAll(type); };
  Framework::PopupManager::Instance().Push<Home::AssetsPopup>(param, std::move(finished));
}

void BountyTreasureRewardPopupFlow::ClaimAll(ActivityType type) {
  for (const PveTask* stage : StagesToPay(type)) stage->GetFreeReward().Claim();
}

}  // namespace Events
