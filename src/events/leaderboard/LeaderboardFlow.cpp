/*
 * Decides whether a ranking event opens something by itself on the home page. Register() ties an
 * intro step and a result step of each event to the flow manager. When its turn comes, a step
 * either pushes a popup that receives the finished callback, or calls finished at once because
 * nothing is due.
 */
#include "events/leaderboard/LeaderboardFlow.h"

#include "events/leaderboard/LeaderboardSkin.h"
#include "events/rules/engine/ActivityClaim.h"
#include "events/rules/leaderboard/LeaderboardSystem.h"
#include "framework/popup/PopupManager.h"
#include "game/core/level/LevelManager.h"
#include "home/reward/AssetsPopup.h"
#include "kit/flow/FlowChanceConst.h"
#include "kit/flow/FlowChanceManager.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/config/ClientConfig.h"

namespace Events {

using App::FlowChanceConst;
using Player::ActivityType;
using Player::ClientConfig;

void LeaderboardFlow::Register() {
  // Show and type are captured by value, since the registered action runs long after this lambda
  // has returned.
  const auto add = [](const char* step, auto* show, ActivityType type) {
    App::FlowChanceManager::Instance().RegisterItemAction(
        step, [show, type](Engine::Action finished) { show(type, std::move(finished)); }, true);
  };
  add(FlowChanceConst::ShowGoldenCupIntro, ShowIntro, ActivityType::GoldenCup);
  add(FlowChanceConst::ShowGoldenCupResult, ShowResult, ActivityType::GoldenCup);
  add(FlowChanceConst::ShowFlowerFestivalIntro, ShowIntro, ActivityType::FlowerFestival);
  add(FlowChanceConst::ShowFlowerFestivalResult, ShowResult, ActivityType::FlowerFestival);
}

void LeaderboardFlow::ShowIntro(ActivityType type, Engine::Action finished) {
  const auto* info = Player::Request::GetInfo<Player::IInfo>(type);
  const DefaultTaskReward& reward = Player::Request::GetSystem<LeaderboardSystem>(type).GetJoinReward();
  // Due from Active on, so a join reward that is still available can also be collected after the
  // event has ended.
  const bool isDue = info && info->GetState() >= Player::ActivityState::Active && reward.GetTaskReward() &&
                     reward.GetTaskRewardState() == Player::TaskRewardState::Available;
  // Each path must pass finished on or call it, or the flow would wait here.
  if (!isDue) return finished();
  const LeaderboardSkin& skin = LeaderboardSkin::Of(type);
  auto param = std::make_shared<Home::AssetPopupParam>();
  param->Reward = reward.GetTaskReward();
  if (info->GetState() == Player::ActivityState::Active) param->TitleId = skin.JoinRewardTitle;  // it invites
  param->TipId = skin.JoinRewardTip;
  // The click comes after this method has returned, so the lambda holds its own copy of the
  // content.
  param->OnClick = [type, content = reward.GetTaskReward()] {
    ActivityClaim::Claim(type, LeaderboardSystem::JoinTaskID, 0, content);
  };
  Framework::PopupManager::Instance().Push<Home::AssetsPopup>(param, std::move(finished));
}

void LeaderboardFlow::ShowResult(ActivityType type, Engine::Action finished) {
  const LeaderboardSkin& skin = LeaderboardSkin::Of(type);
  const auto* info = Player::Request::GetInfo<Player::IInfo>(type);
  const int endLevel = Player::Request::GetSystem<LeaderboardSystem>(type).GetLevelAtEndActivity();
  // With the switch on and the default of 3, an event that ended at level 40 is due from level 43.
  // At level 42 it is due only if there is no next level, as the player could then never reach the
  // count.
  const bool isDue = info && info->GetState() >= Player::ActivityState::Expired &&
                     ClientConfig::GameBoolValue(skin.AutoConfirmSwitch, false) &&
                     (Player::Ferrule::RootAttr().level.current_level - endLevel >=
                          ClientConfig::GameIntValue(skin.AutoConfirmLevelCount, 3) ||
                      !GameCore::LevelManager::Instance().HasNextLevel());
  if (!isDue) return finished();
  Framework::PopupManager::Instance().Push(skin.Popup, {}, std::move(finished));
}

}  // namespace Events
