#include "events/treasure/BountyTreasureRewardPopupFlow.h"

#include "events/rules/engine/ActivityClaim.h"
#include "events/rules/track/PveSystem.h"
#include "framework/popup/PopupManager.h"
#include "home/reward/AssetsPopup.h"
#include "kit/flow/FlowChanceConst.h"
#include "kit/flow/FlowChanceManager.h"
#include "player/Request.h"

namespace Events {

using Player::ActivityType;

namespace {

// In the order of their stages.
std::vector<const PveTask*> StagesToPay() {
  auto stages = Player::Request::GetSystem<PveSystem>(ActivityType::BountyTreasure).GetTasks();
  std::erase_if(stages, [](const PveTask* stage) {
    return stage->GetFreeReward().GetTaskRewardState() != Player::TaskRewardState::Available;
  });
  return stages;
}

}  // namespace

void BountyTreasureRewardPopupFlow::Register() {
  App::FlowChanceManager::Instance().RegisterItemAction(App::FlowChanceConst::ShowBountyTreasurePrizePopup,
                                                        &ShowBountyTreasureIntro, true);
}

void BountyTreasureRewardPopupFlow::ShowBountyTreasureIntro(Engine::Action finished) {
  constexpr int OneRewardText = 151119;
  constexpr int SeveralRewardsText = 151120;
  constexpr int TapToClaimText = 104005;
  std::vector<Player::Reward2> rewards;
  for (const PveTask* stage : StagesToPay()) {
    if (const auto reward = stage->GetFreeReward().GetTaskReward()) rewards.push_back(*reward);
  }
  if (rewards.empty()) {
    ClaimAll();
    return finished();
  }
  auto param = std::make_shared<Home::AssetPopupParam>();
  param->Reward = rewards.front();
  param->ExtraRewards.assign(rewards.begin() + 1, rewards.end());
  param->TitleId = rewards.size() > 1 ? SeveralRewardsText : OneRewardText;
  param->TipId = TapToClaimText;
  param->OnClick = &ClaimAll;
  Framework::PopupManager::Instance().Push<Home::AssetsPopup>(param, std::move(finished));
}

void BountyTreasureRewardPopupFlow::ClaimAll() {
  for (const PveTask* stage : StagesToPay()) {
    const PveTaskReward& reward = stage->GetFreeReward();
    ActivityClaim::Claim(ActivityType::BountyTreasure, stage->GetTaskId(), static_cast<int>(reward.GetRewardType()),
                         reward.GetTaskReward());
  }
}

}  // namespace Events
