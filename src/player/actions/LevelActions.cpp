/*
 * Changes the level data as the player enters, passes, fails or jumps levels, recovers in one and
 * uses props, each step being a named action. Passing with coins pays first, then runs the plain
 * pass and then tells the live events. Failing takes a life unless lives are unlimited. Side work
 * whose failure must not undo a result runs inside Beside, while assets move through Inventory.
 */
#include "player/actions/LevelActions.h"

#include "foundation/log/FailureGuard.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/actions/ActionCost.h"
#include "player/actions/AreaProgress.h"
#include "player/actions/AssetReport.h"
#include "player/actions/Inventory.h"
#include "player/actions/LifeActions.h"
#include "player/actions/LiveEventActions.h"
#include "player/reward/AssetHelper.h"

namespace Player {

namespace {

LevelAttr& Level() { return Ferrule::RootAttr().level; }
CurrencyAttr& Currency() { return Ferrule::RootAttr().currency; }

Asset2 OneOf(AssetEnum asset) {
  // The type comes from the asset table, and Inventory decides by it what to do; just the amount
  // is replaced.
  Asset2 one = AssetHelper::GetAssetById(static_cast<int>(asset));
  one.Value = 1;
  return one;
}

// What goes wrong beside a won or lost level, a report or a mistake in the table of areas, must not take it back.
constexpr Foundation::FailureGuard Beside{"Beside a level", Foundation::LogModules::Ferrule,
                                          Foundation::FatalLevel::P1};

void Enter() {
  Level().state = LevelState::Playing;
  // Starts at zero for the new level, since PassWithCoin sets it and PassPremiumReward adds to it.
  Level().level_Pass_reward_coin = 0;
}

void Pass() {
  // Must be read before the level goes up. With a start level of 10, passing level 10 counts
  // towards the streak and passing level 9 does not.
  const bool countsStreak = Level().current_level >= Request::GetContinuesWinStartLevel();
  if (countsStreak && Level().continue_win_count < LevelAttr::MaxContinueWinCount()) {
    Level().continue_win_count += 1;
  }
  bool isInArea = false;
  // Asked while current_level is still the level being passed. If the question throws, isInArea
  // stays false and the level is passed without area progress.
  Beside([&] { isInArea = Request::GetLevelAreaRewardSwitch() && !AreaProgress::IsPastLastArea(); });
  Level().current_level += 1;
  Level().state = LevelState::NotPlayYet;
  if (isInArea) Beside(AreaProgress::OnLevelUp);
}

void PassWithCoin(int collectCoin, int levelCoin, LevelPassUpdateModel model) {
  const int total = collectCoin + levelCoin;
  Inventory::AddCoins(total);
  Level().level_Pass_reward_coin = total;
  Beside([total] { AssetReport::Get(AssetEnum::coin, total, "level_pass"); });
  Pass();
  // The events are told after Pass, so they find the new level and streak. Each call has its own
  // guard, so a failure in one does not keep the next from running.
  LiveEventActions::Tell([](ILiveEvents& events) { events.TryJoinActivities(); });
  LiveEventActions::Tell([&](ILiveEvents& events) { events.UpdateByLevelPass(model); });
  LiveEventActions::Tell([](ILiveEvents& events) { events.TryUpdateInfo(); });
}

void Fail() {
  LifeAttr& life = Ferrule::RootAttr().life;
  Level().continue_win_count = 0;
  const bool isUnlimited = life.state == LifeState::Unlimited;
  if (!isUnlimited) life.current_life -= 1;
  ActionCost::Trigger(isUnlimited ? "use_life_when_unlimited" : "use_life");
  Beside([isUnlimited] {
    if (isUnlimited) AssetReport::Use(AssetEnum::unlimited_life, 1, "unlimited_life");
    if (!isUnlimited) AssetReport::Use(AssetEnum::life, 1, "life");
  });
  Level().state = LevelState::LevelFailed;
  // The others come back already.
  if (!isUnlimited && Request::GetMaxLife() == life.current_life + 1) LifeActions::StartRecover();
}

void Jump(int jumpToLevel) {
  Level().current_level = jumpToLevel;
  Level().state = LevelState::NotPlayYet;
  AreaProgress::OnLevelUp();
}

// Goes on with a full bar.
void Recover(AssetEnum asset) {
  // The asset names both the way of recovering, which sets the price, and the prop that is handed
  // out below.
  const int price = Request::GetRecoverPrice(asset);
  Level().recover_price = price;
  if (IsPaidRevive(asset)) {
    Currency().current_coin -= price;
    AssetReport::Use(AssetEnum::coin, price, "recover");
  }
  if (asset == AssetEnum::bag_spring_ad) Inventory::CountRewardedAd(asset);
  Inventory::AddAsset(OneOf(asset));
  AssetReport::Get(asset, 1, "prop");
}

void PassPremiumReward(int coinValue, int multiple) {
  // With 20 coins and a multiple of 3, this adds 40, so a level total of 20 becomes 60.
  const int extra = coinValue * (multiple - 1);  // the rest was given with the level
  Inventory::AddCoins(extra);
  Level().level_Pass_reward_coin += extra;
  Inventory::CountRewardedAd(AssetEnum::coin);
  AssetReport::Get(AssetEnum::coin, extra, "ad");
}

void PassAwardReward(std::string rewardText) {
  Inventory::AddRewardAndReport(rewardText, "ad");
  Level().level_pass_award_reward_count += 1;
}

void UseProp(AssetEnum asset, std::string source) {
  const Asset2 one = OneOf(asset);
  // UseAsset would start a timed asset running, so it is called for counted ones alone; cost and
  // report follow for either kind.
  if (one.Type == AssetType::ByCount) Inventory::UseAsset(one);
  if (const auto cost = ActionCost::NameOf(asset); !cost.empty()) ActionCost::Trigger(cost);
  AssetReport::Use(asset, 1, source);
}

// Won and used at once, in one save: a kill in between cannot leave it to the player.
void UseWonProp(AssetEnum asset, std::string source) {
  // The reward text is the id and an amount of one: an id of 7 gives "7_1".
  Inventory::AddRewardAndReport(std::to_string(static_cast<int>(asset)) + "_1", source);
  UseProp(asset, source);
}

void UseExtraSpaceOfAd() {
  Inventory::CountRewardedAd(AssetEnum::extra_space);
  UseWonProp(AssetEnum::extra_space, "ad");
}

void ClaimAreaReward() {
  // Pass has already raised current_level, so at level 21 the area is looked up for level 20.
  const int passed = Level().current_level - 1;
  const auto* area = AreaProgress::Find(passed);
  if (!area) throw std::out_of_range("level " + std::to_string(passed) + " lies in no area");
  Inventory::AddRewardAndReport(area->AssetList, "area_reward");
  AreaProgress::Continue();
}

}  // namespace

void LevelActions::AddTo(Framework::ActionCollection& actions) {
  actions.Register("level_enter", Enter);
  actions.Register("level_pass", Pass);
  actions.Register("level_pass_with_coin", PassWithCoin);
  actions.Register("level_fail", Fail);
  actions.Register("level_jump", Jump);
  actions.Register("level_recover", Recover);
  actions.Register("level_pass_premium_reward", PassPremiumReward);
  actions.Register("level_pass_award_reward", PassAwardReward);
  actions.Register("use_prop", UseProp);
  actions.Register("use_won_prop", UseWonProp);
  actions.Register("reward_ad_try_again_extra_space", UseExtraSpaceOfAd);
  actions.Register("regenerate_area_info", AreaProgress::Regenerate);
  actions.Register("reward_claim_by_id", ClaimAreaReward);
  actions.Register("_area_init", AreaProgress::Start);
}

}  // namespace Player
