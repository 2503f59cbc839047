#pragma once

#include "home/reward/SceneCommonRewardProxy.h"

namespace Home {

// Stands in the home scene and names its collect points. There is one for each kind of the story's entrance.
class CommonRewardHomeProxy : public Engine::Component {
 public:
  static void Describe(Engine::TypeBuilder<CommonRewardHomeProxy>& type);

 protected:
  std::shared_ptr<CommonRewardProxy> MakeProxy() const;

 private:
  Engine::Ref<Engine::Node> _rewardCoinCollectPos;
  Engine::Ref<Engine::Node> _rewardPropCollectPos;
  Engine::Ref<Engine::Node> _rewardLifeCollectPos;
  Engine::Ref<MultipleSourcesCoinTextView> _coinNumText;
};

class CommonRewardHomeProxyType1 : public CommonRewardHomeProxy {
 public:
  void OnCreated() override { SceneCommonRewardProxy::HomeProxy1 = MakeProxy(); }
  static void Describe(Engine::TypeBuilder<CommonRewardHomeProxyType1>& type) { type.Base<CommonRewardHomeProxy>(); }
};

class CommonRewardHomeProxyType2 : public CommonRewardHomeProxy {
 public:
  void OnCreated() override { SceneCommonRewardProxy::HomeProxy2 = MakeProxy(); }
  static void Describe(Engine::TypeBuilder<CommonRewardHomeProxyType2>& type) { type.Base<CommonRewardHomeProxy>(); }
};

}  // namespace Home
