#include "home/HomeFeatures.h"

#include "home/HomeComponents.h"
#include "home/page/HomeViewDataPersistence.h"
#include "home/page/HomeViewHelper.h"

namespace Home {

void HomeFeatures::Register() {
  static HomeFeatures features;
  RegisterHomeComponents();
  App::IHomeFeatures::SetCurrent(&features);
  GameCore::Host::SetHome(&features);
}

void HomeFeatures::PushNoMoreLifePopup(Engine::Action closed) {
  HomeViewHelper::DoAskToBuyLife(NoMoreSpacePopupTitleType::NoMoreLife, std::move(closed));
}

void HomeFeatures::KeepLevelPassRewardCoin(int coins) { HomeViewDataPersistence::SetlLevelPassRewardCoin(coins); }

}  // namespace Home
