#pragma once

#include "game/core/host/Host.h"
#include "kit/features/IHomeFeatures.h"

namespace Home {

// What levels get from the home screen, the shop and the rewards.
class HomeFeatures : public App::IHomeFeatures, public GameCore::HostHome {
 public:
  // Makes the components of this folder known and answers the levels from now on.
  static void Register();

  void PushNoMoreLifePopup(Engine::Action closed) override;

  void KeepLevelPassRewardCoin(int coins) override;
};

}  // namespace Home
