#include "home/HomeComponents.h"

#include "engine/template/ComponentTypes.h"
#include "home/bars/FlyCoinOneItemView.h"
#include "home/bars/LifeView.h"
#include "home/page/HomeView.h"
#include "home/popups/DiskFullPopup.h"
#include "home/popups/HomeSettingPopup.h"
#include "home/popups/NextLevelPopup.h"
#include "home/popups/NoMoreSpacePopup.h"
#include "home/reward/CommonRewardHomeProxy.h"

namespace Home {

using Engine::ComponentTypes;

namespace {

void RegisterPage() {
  ComponentTypes::Register<HomeView>("HomeView");
  ComponentTypes::Register<TopView>("HomeTopView");
  ComponentTypes::Register<MultipleSourcesCoinTextView>("MultipleSourcesCoinTextView", "textMeshPro");
  ComponentTypes::Register<FlyCoinView>("FlyCoinView");
  ComponentTypes::Register<FlyCoinOneItemView>("FlyCoinOneItemView", "sortLayer");
  ComponentTypes::Register<LifeView>("LifeView");
  ComponentTypes::Register<StarView>("StarView");
  ComponentTypes::Register<StarViewText>("StarViewText", "numText");
  ComponentTypes::Register<ProgressView>("ProgressView");
  ComponentTypes::Register<BottomViewType1>("BottomViewType1");
  ComponentTypes::Register<BottomViewType2>("BottomViewType2");
  ComponentTypes::Register<PlayButtonViewType1>("PlayButtonViewType1");
  ComponentTypes::Register<PlayButtonViewType2>("PlayButtonViewType2");
  ComponentTypes::Register<StoryButtonView>("StoryButtonView");
}

void RegisterPopups() {
  ComponentTypes::Register<NoMoreSpaceElementView>("NoMoreSpaceElementView");
  ComponentTypes::Register<NoMoreSpacePopup>("NoMoreSpacePopup");
  ComponentTypes::Register<HomeSettingPopup>("HomeSettingPopup");
  ComponentTypes::Register<NextLevelPopup>("NextLevelPopup");
  ComponentTypes::Register<DiskFullPopup>("DiskFullPopup");
}

void RegisterRewards() {
  ComponentTypes::Register<CommonRewardHomeProxyType1>("CommonRewardHomeProxyType1");
  ComponentTypes::Register<CommonRewardHomeProxyType2>("CommonRewardHomeProxyType2");
}

}  // namespace

void RegisterHomeComponents() {
  RegisterPage();
  RegisterPopups();
  RegisterRewards();
}

}  // namespace Home
