#include "home/HomeComponents.h"

#include "engine/template/ComponentTypes.h"
#include "home/animation/CoinsFlyAnimation.h"
#include "home/animation/FlyLifeView.h"
#include "home/animation/OneFlyCoinAnimation.h"
#include "home/bars/FlyCoinOneItemView.h"
#include "home/bars/LifeView.h"
#include "home/bars/WholeCoinLayer.h"
#include "home/boosters/NextLevelLook.h"
#include "home/boosters/PreGamePopupWinningStreak.h"
#include "home/page/HomeView.h"
#include "home/popups/DiskFullPopup.h"
#include "home/popups/HomeSettingPopup.h"
#include "home/popups/NextLevelPopup.h"
#include "home/popups/NoMoreSpacePopup.h"
#include "home/reward/AssetsBubblePopup.h"
#include "home/reward/AssetsTipPopup.h"
#include "home/reward/AssetsTipView.h"
#include "home/reward/CommonRewardBoxIconView.h"
#include "home/reward/CommonRewardDebugView.h"
#include "home/reward/CommonRewardHomeProxy.h"
#include "home/reward/CommonRewardPopup.h"
#include "home/reward/CommonRewardPopupDebugView.h"
#include "home/reward/MultiAssetsPopup.h"
#include "home/reward/OneAssetPopup.h"
#include "home/reward/ShopAssetItemView.h"
#include "home/reward/TextBubblePopup.h"
#include "home/store/StorePage.h"
#include "home/store/banner/IAPBannerOfferCell.h"
#include "home/store/banner/IAPBannerPassCell.h"
#include "home/store/banner/IAPBannerView.h"
#include "home/store/cells/IAPCell1.h"
#include "home/store/cells/IAPCell10.h"
#include "home/store/cells/IAPCell13.h"
#include "home/store/cells/IAPCell14.h"
#include "home/store/cells/OfferTimerView.h"
#include "home/store/results/IAPLoading.h"
#include "home/store/results/IAPResultPopupCancelInfo.h"
#include "home/store/results/IAPResultPopupFailInfo.h"
#include "home/store/results/IAPResultPopupNoWifiInfo.h"
#include "home/store/results/IAPResultPopupSuccessInfo.h"
#include "home/store/results/IAPResultPopupUnavailableInfo.h"
#include "home/store/shop/IAPCoinView.h"
#include "home/store/shop/IAPShop.h"

namespace Home {

using Engine::ComponentTypes;

namespace {

void RegisterPage() {
  ComponentTypes::Register<HomeView>("HomeView");
  ComponentTypes::Register<TopView>("HomeTopView");
  ComponentTypes::Register<MultipleSourcesCoinTextView>("MultipleSourcesCoinTextView", "textMeshPro");
  ComponentTypes::Register<FlyCoinView>("FlyCoinView");
  ComponentTypes::Register<FlyCoinOneItemView>("FlyCoinOneItemView", "sortLayer");
  ComponentTypes::Register<WholeCoinLayer>("WholeCoinLayer");
  ComponentTypes::Register<LifeView>("LifeView");
  ComponentTypes::Register<StarView>("StarView");
  ComponentTypes::Register<StarViewText>("StarViewText", "numText");
  ComponentTypes::Register<ProgressView>("ProgressView");
  ComponentTypes::Register<BottomViewType1>("BottomViewType1");
  ComponentTypes::Register<BottomViewType2>("BottomViewType2");
  ComponentTypes::Register<PlayButtonViewType1>("PlayButtonViewType1");
  ComponentTypes::Register<PlayButtonViewType2>("PlayButtonViewType2");
  ComponentTypes::Register<StoryButtonView>("StoryButtonView");
  ComponentTypes::Register<CoinsFlyAnimation>("CoinsFlyAnimation");
  ComponentTypes::Register<OneFlyCoinAnimation>("OneFlyCoinAnimation");
  ComponentTypes::Register<FlyLifeView>("FlyLifeView");
}

void RegisterPopups() {
  ComponentTypes::Register<NoMoreSpaceElementView>("NoMoreSpaceElementView");
  ComponentTypes::Register<NoMoreSpacePopup>("NoMoreSpacePopup");
  ComponentTypes::Register<HomeSettingPopup>("HomeSettingPopup");
  ComponentTypes::Register<NextLevelPopup>("NextLevelPopup");
  ComponentTypes::Register<DiskFullPopup>("DiskFullPopup");
}

void RegisterBoosters() {
  ComponentTypes::Register<PreGamePopup>("PreGamePopup");
  ComponentTypes::Register<PreGamePopupWinningStreak>("PreGamePopupWinningStreak");
  ComponentTypes::Register<PreGameSelector>("PreGameSelector", "preGameProps");
  ComponentTypes::Register<PreGameProp>("PreGameProp");
  ComponentTypes::Register<PreGamePropStatus>("PreGamePropStatus");
  ComponentTypes::Register<PreGameWinningStreakView>("PreGameWinningStreakView");
  ComponentTypes::Register<PreGameWinningRewardView>("PreGameWinningRewardView");
  ComponentTypes::Register<NextLevelLook>("NextLevelLook");
}

void RegisterRewards() {
  ComponentTypes::Register<AssetsTipView>("AssetsTipView");
  ComponentTypes::Register<CommonRewardHomeProxyType1>("CommonRewardHomeProxyType1");
  ComponentTypes::Register<CommonRewardHomeProxyType2>("CommonRewardHomeProxyType2");
  ComponentTypes::Register<AssetsPopup>("AssetsPopup");
  ComponentTypes::Register<OneAssetPopup>("OneAssetPopup");
  ComponentTypes::Register<MultiAssetsPopup>("MultiAssetsPopup");
  ComponentTypes::Register<CommonRewardPopup>("CommonRewardPopup");
  ComponentTypes::Register<AssetsTipPopup>("AssetsTipPopup");
  ComponentTypes::Register<AssetsBubblePopup>("AssetsBubblePopup");
  ComponentTypes::Register<TextBubblePopup>("TextBubblePopup");
  ComponentTypes::Register<RewardBubbleBodyView>("RewardBubbleBodyView");
  ComponentTypes::Register<TextBubbleBodyView>("TextBubbleBodyView");
  ComponentTypes::Register<TextBubbleLayoutHelper>("TextBubbleLayoutHelper");
  ComponentTypes::Register<CommonRewardTitleView>("CommonRewardTitleView");
  ComponentTypes::Register<CommonRewardTipView>("CommonRewardTipView");
  ComponentTypes::Register<CommonRewardAutoSize>("CommonRewardAutoSize");
  ComponentTypes::Register<CommonRewardItemView>("CommonRewardItemView");
  ComponentTypes::Register<ShopAssetItemView>("ShopAssetItemView");
  ComponentTypes::Register<CommonRewardItemMoveHelper>("CommonRewardItemMoveHelper");
  ComponentTypes::Register<CommonRewardBoxView>("CommonRewardBoxView");
  ComponentTypes::Register<CommonRewardBoxIconView>("CommonRewardBoxIconView", "boxSprite");
  ComponentTypes::Register<FlyRewardBoxView>("FlyRewardBoxView");
  ComponentTypes::Register<CommonRewardPopupDebugView>("CommonRewardPopupDebugView");
  ComponentTypes::Register<CommonRewardDebugView>("CommonRewardDebugView");
}

void RegisterStore() {
  ComponentTypes::Register<IAPLoading>("IAPLoading");
  ComponentTypes::Register<IAPResultPopupSuccessInfo>("IAPResultPopupSuccessInfo");
  ComponentTypes::Register<IAPResultPopupCancelInfo>("IAPResultPopupCancelInfo");
  ComponentTypes::Register<IAPResultPopupFailInfo>("IAPResultPopupFailInfo");
  ComponentTypes::Register<IAPResultPopupNoWifiInfo>("IAPResultPopupNoWifiInfo");
  ComponentTypes::Register<IAPResultPopupUnavailableInfo>("IAPResultPopupUnavailableInfo");
  ComponentTypes::Register<IAPShop>("IAPShop");
  ComponentTypes::Register<IAPCoinView>("IAPCoinView");
  ComponentTypes::Register<IAPCellTagView>("IAPCellTagView");
  ComponentTypes::Register<StorePage>("StorePage");
  ComponentTypes::Register<IAPCell1>("IAPCell1");
  ComponentTypes::Register<IAPCell10>("IAPCell10");
  ComponentTypes::Register<IAPCell13>("IAPCell13");
  ComponentTypes::Register<IAPCell14>("IAPCell14");
  ComponentTypes::Register<IAPCell15>("IAPCell15");
  ComponentTypes::Register<OfferTimerView>("OfferTimerView", "event");
  ComponentTypes::Register<IAPBannerView>("IAPBannerView");
  ComponentTypes::Register<IAPBannerOfferCell>("IAPBannerOfferCell");
  ComponentTypes::Register<IAPBannerPassCell>("IAPBannerPassCell");
}

}  // namespace

void RegisterHomeComponents() {
  RegisterPage();
  RegisterPopups();
  RegisterBoosters();
  RegisterRewards();
  RegisterStore();
}

}  // namespace Home
