#include "home/reward/CommonRewardHomeProxy.h"

namespace Home {

void CommonRewardHomeProxy::Describe(Engine::TypeBuilder<CommonRewardHomeProxy>& type) {
  using T = CommonRewardHomeProxy;
  type.Members<&T::rewardCoinCollectPos, &T::rewardPropCollectPos, &T::rewardLifeCollectPos, &T::coinNumText>();
}

std::shared_ptr<CommonRewardProxy> CommonRewardHomeProxy::MakeProxy() const {
  auto proxy = std::make_shared<CommonRewardProxy>();
  proxy->RewardCoinCollectGo = rewardCoinCollectPos;
  proxy->RewardPropCollectGo = rewardPropCollectPos;
  proxy->RewardLifeCollectGo = rewardLifeCollectPos;
  proxy->CoinNumText = coinNumText;
  return proxy;
}

}  // namespace Home
