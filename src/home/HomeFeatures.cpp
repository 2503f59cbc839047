/*
 * Connects the levels with the home screen, the shop and the rewards. Register installs one object
 * as both App::IHomeFeatures and GameCore::HostHome, then sets up billing and the launch steps.
 * After that a call from a level is handed on to the manager, helper or popup in charge, and the
 * object itself keeps no state. The reward methods also pack their arguments into a popup
 * parameter before they push it.
 */
#include "home/HomeFeatures.h"

#include "app/debug/DebugMainUi.h"
#include "app/start/LaunchList.h"
#include "engine/device/SimulatedStore.h"
#include "framework/popup/PopupManager.h"
#include "home/HomeComponents.h"
#include "home/boosters/BoosterManager.h"
#include "home/boosters/PreGameConfig.h"
#include "home/boosters/PreGamePopupHelper.h"
#include "home/boosters/PreGamePopupManager.h"
#include "home/boosters/WinningStreakManager.h"
#include "home/page/HomeViewDataPersistence.h"
#include "home/page/HomeViewHelper.h"
#include "home/reward/AssetsPopup.h"
#include "home/reward/FlyBoxHelper.h"
#include "home/reward/SceneCommonRewardProxy.h"
#include "home/store/IAPManager.h"
#include "home/store/StorePage.h"
#include "home/store/banner/IAPBannerView.h"
#include "home/store/shop/IAPShop.h"
#include "kit/features/TilePassIconHelper.h"

namespace Home {

using Framework::PopupManager;

namespace {

void OpenStore() {
  // Static because billing keeps being served through this pointer after the function has
  // returned. Ask is set first, so the store is complete when billing receives it.
  static Engine::SimulatedStore store;
  store.Ask = &StorePage::Ask;
  Engine::Billing::SetCurrent(&store);
  // Both steps look up IAPManager when they run, not while they are being listed.
  App::LaunchList::Purchases.push_back({"InitIAP", [] { IAPManager::Instance().Init(); }});
  App::LaunchList::AfterLaunch.push_back({"DeliverPaid", [] { IAPManager::Instance().DeliverPaid(); }});
  // Row 11 is taken by the store; another assignment to the same index would replace this button.
  App::DebugMainUi::Rows()[11] = [](App::DebugMainUi& panel) {
    panel.AddButtonItem("显示已经购买商品记录日志", [](const auto&) { IAPManager::LogPurchasedProducts(); });
  };
}

}  // namespace

// Call it once: the launch steps are appended, so a second call would list them twice. The object
// is static because both interfaces are given its address.
void HomeFeatures::Register() {
  static HomeFeatures features;
  RegisterHomeComponents();
  App::IHomeFeatures::SetCurrent(&features);
  GameCore::HostHome::SetCurrent(&features);
  OpenStore();
}

GameCore::ActionList HomeFeatures::DoIssueRewards() { return BoosterManager::Instance().DoIssueRewards(); }
bool HomeFeatures::CanUsePreGamePropById(Player::AssetEnum booster) {
  return PreGamePopupManager::Instance().CanUsePreGamePropById(booster);
}
int HomeFeatures::GetUsePreGamePropCount() { return PreGamePopupManager::Instance().GetUsePreGamePropCount(); }
void HomeFeatures::SetEnterGamePlayerSource(App::PreGamePopupSource source) {
  PreGamePopupManager::Instance().SetEnterGamePlayerSource(source);
}
std::string_view HomeFeatures::GetEnterGamePlayerSource() {
  return PreGamePopupManager::Instance().GetEnterGamePlayerSource();
}
bool HomeFeatures::IsPreGamePopupOn() { return PreGameConfig::Switch(); }
void HomeFeatures::PushPreGamePopup(App::PreGamePopupSource source, Engine::Delegate<void(bool)> answer) {
  PreGamePopupHelper::Push(source, std::move(answer));
}
std::pair<int, int> HomeFeatures::GetWinningStreak() const { return WinningStreakManager::Instance().GetProgress(); }

// Uses the same request as LifeView::OnClick, but with the title for having no lives left.
void HomeFeatures::PushNoMoreLifePopup(Engine::Action closed) {
  HomeViewHelper::DoAskToBuyLife(NoMoreSpacePopupTitleType::NoMoreLife, std::move(closed));
}

// Shows nothing by itself; it sets a flag in the icon helper.
void HomeFeatures::ShowCompletedPassStage() { App::TilePassIconHelper::SetShouldShowOpen(true); }

void HomeFeatures::ShowReward(const Player::Reward2& reward, Engine::Vec2 from, Engine::Action closed) {
  // Each call makes a parameter of its own, so two pushed popups never share one.
  auto param = std::make_shared<AssetPopupParam>();
  param->Reward = reward;
  param->InputPosition = from;
  PopupManager::Instance().Push<AssetsPopup>(param, std::move(closed));
}

void HomeFeatures::ShowLevelPassReward(const Player::Reward2& reward, Engine::Node& target) {
  // The proxy is a static that each call replaces. It is set before the push so that it already
  // points to this target when the popup opens.
  SceneCommonRewardProxy::LevelPassProxy = CommonRewardProxy::At(&target);
  auto param = std::make_shared<AssetPopupParam>();
  param->Reward = reward;
  param->FromScene = AssetsPopupScene::LevelPass;
  // Only a box gets the chest title and the hint to tap; other rewards keep the parameter's own
  // defaults.
  if (reward.Type == Player::RewardType::Box) {
    param->TitleId = FlyBoxHelper::LevelChestText;
    param->TipId = FlyBoxHelper::TapToOpenText;
  }
  PopupManager::Instance().Push<AssetsPopup>(param);
}

bool HomeFeatures::IsShopOpen() { return IAPManager::Instance().IAPSwitchState(); }
void HomeFeatures::PushShop(std::string_view source) { IAPShop::Open(std::string(source)); }

bool HomeFeatures::ShowOfferBanner(std::string_view chance, Engine::Node& parent, Engine::Action bought) {
  // A null banner becomes false, which tells the level that none was shown.
  return IAPBannerView::Show(chance, parent, std::move(bought)) != nullptr;
}
void HomeFeatures::PlayOfferBanner(Engine::Node& parent) {
  // Does nothing when no banner is found under the parent, as does the release below.
  if (auto* strip = parent.GetInChildren<IAPBannerView>()) strip->PlayShowAnim();
}
void HomeFeatures::ReleaseOfferBanner(Engine::Node& parent) {
  if (auto* strip = parent.GetInChildren<IAPBannerView>(true)) strip->Release();
}

void HomeFeatures::KeepLevelPassRewardCoin(int coins) { HomeViewDataPersistence::SetlLevelPassRewardCoin(coins); }

}  // namespace Home
