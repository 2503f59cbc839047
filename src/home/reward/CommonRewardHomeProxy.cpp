#include "home/reward/CommonRewardHomeProxy.h"

namespace Home {

void CommonRewardHomeProxy::Describe(Engine::TypeBuilder<CommonRewardHomeProxy>& type) {
  type.Member("rewardCoinCollectPos", &CommonRewardHomeProxy::rewardCoinCollectPos);
  type.Member("rewardPropCollectPos", &CommonRewardHomeProxy::rewardPropCollectPos);
  type.Member("rewardLifeCollectPos", &CommonRewardHomeProxy::rewardLifeCollectPos);
  type.Member("coinNumText", &CommonRewardHomeProxy::coinNumText);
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
