/*
 * Enters the home screen's component types in ComponentTypes, where view templates find them.
 * RegisterHomeComponents is the entry point and calls one private function for each area;
 * HomeFeatures::Register runs it before making itself current. Types without strings can share a
 * call, while a type with strings has a call of its own. A new component of this folder has to
 * join one of these lists before a template can use it.
 */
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
#include "home/store/cells/IAPCell15.h"
#include "home/store/cells/OfferTimerView.h"
#include "home/store/gallery/TestHome.h"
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
  ComponentTypes::Register<HomeView>();
  // The name given here differs from the class name: GameView has a TopView too, and the bare name
  // would not tell the two apart.
  ComponentTypes::Register<TopView>("HomeTopView");
  // The second string corresponds to the one member that Describe lists, _textMeshPro, just as
  // SortLayer below corresponds to _sortLayer.
  ComponentTypes::Register<MultipleSourcesCoinTextView>("MultipleSourcesCoinTextView", "TextMeshPro");
  ComponentTypes::Register<FlyCoinView>();
  ComponentTypes::Register<FlyCoinOneItemView>("FlyCoinOneItemView", "SortLayer");
  ComponentTypes::Register<WholeCoinLayer, LifeView, StarView>();
  ComponentTypes::Register<StarViewText>("StarViewText", "NumText");
  // Some of these types, such as BottomViewType1 and FlyCoinView, have headers that are not
  // included directly here but arrive through others. Dropping an include that seems unneeded can
  // therefore break a registration.
  ComponentTypes::Register<ProgressView, BottomViewType1, BottomViewType2, PlayButtonViewType1, PlayButtonViewType2,
                           StoryButtonView, CoinsFlyAnimation, OneFlyCoinAnimation, FlyLifeView>();
}

void RegisterPopups() {
  ComponentTypes::Register<NoMoreSpaceElementView, NoMoreSpacePopup, HomeSettingPopup, NextLevelPopup, DiskFullPopup>();
}

void RegisterBoosters() {
  ComponentTypes::Register<PreGamePopup, PreGamePopupWinningStreak>();
  // Kept out of the lists around it because its strings belong to this one type.
  ComponentTypes::Register<PreGameSelector>("PreGameSelector", "PreGameProps");
  ComponentTypes::Register<PreGameProp, PreGamePropStatus, PreGameWinningStreakView, PreGameWinningRewardView,
                           NextLevelLook>();
}

void RegisterRewards() {
  // AssetsPopup is what HomeFeatures pushes in ShowReward and ShowLevelPassReward.
  ComponentTypes::Register<AssetsTipView, CommonRewardHomeProxyType1, CommonRewardHomeProxyType2, AssetsPopup,
                           OneAssetPopup, MultiAssetsPopup, CommonRewardPopup, AssetsTipPopup, AssetsBubblePopup,
                           TextBubblePopup, RewardBubbleBodyView, TextBubbleBodyView, TextBubbleLayoutHelper,
                           CommonRewardTitleView, CommonRewardTipView, CommonRewardAutoSize, CommonRewardItemView,
                           ShopAssetItemView, CommonRewardItemMoveHelper, CommonRewardBoxView>();
  ComponentTypes::Register<CommonRewardBoxIconView>("CommonRewardBoxIconView", "BoxSprite");
  ComponentTypes::Register<FlyRewardBoxView, CommonRewardPopupDebugView, CommonRewardDebugView>();
}

void RegisterStore() {
  // IAPShop is opened by HomeFeatures::PushShop, and StorePage also supplies the Ask function of
  // the store set up in HomeFeatures.
  ComponentTypes::Register<IAPLoading, IAPResultPopupSuccessInfo, IAPResultPopupCancelInfo, IAPResultPopupFailInfo,
                           IAPResultPopupNoWifiInfo, IAPResultPopupUnavailableInfo, IAPShop, IAPCoinView,
                           IAPCellTagView, StorePage, CoinPileView, IAPCell1, IAPCell10, IAPCell13, IAPCell15>();
  ComponentTypes::Register<OfferTimerView>("OfferTimerView", "Event");
  ComponentTypes::Register<IAPBannerView, IAPBannerOfferCell, IAPBannerPassCell, TestHome>();
}

}  // namespace

// A new area's function must be called here as well, or its types stay unregistered.
void RegisterHomeComponents() {
  RegisterPage();
  RegisterPopups();
  RegisterBoosters();
  RegisterRewards();
  RegisterStore();
}

}  // namespace Home
