/*
 * Packs the scene's collect points and coin text into a new proxy, which each subclass stores in
 * its own field of SceneCommonRewardProxy when it is created, for reward shows to use.
 */
#include "home/reward/CommonRewardHomeProxy.h"

namespace Home {

void CommonRewardHomeProxy::Describe(Engine::TypeBuilder<CommonRewardHomeProxy>& type) {
  using T = CommonRewardHomeProxy;
  type.Members<&T::_rewardCoinCollectPos, &T::_rewardPropCollectPos, &T::_rewardLifeCollectPos, &T::_coinNumText>();
}

std::shared_ptr<CommonRewardProxy> CommonRewardHomeProxy::MakeProxy() const {
  auto proxy = std::make_shared<CommonRewardProxy>();
  proxy->RewardCoinCollectGo = _rewardCoinCollectPos;
  proxy->RewardPropCollectGo = _rewardPropCollectPos;
  proxy->RewardLifeCollectGo = _rewardLifeCollectPos;
  proxy->CoinNumText = _coinNumText;
  return proxy;
}

}  // namespace Home
