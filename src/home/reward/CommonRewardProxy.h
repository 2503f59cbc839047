#pragma once

#include "engine/scene/Node.h"
#include "framework/popup/PopupFullScreenCover.h"
#include "home/bars/MultipleSourcesCoinTextView.h"

namespace Home {

// Where a scene collects rewards: the places to which their items fly, and the number that counts the coins.
class CommonRewardProxy {
 public:
  Engine::Ref<Engine::Node> RewardCoinCollectGo;
  Engine::Ref<Engine::Node> RewardPropCollectGo;  // also of everything that has no place of its own
  Engine::Ref<Engine::Node> RewardLifeCollectGo;
  Engine::Ref<Framework::PopupFullScreenCoverSample> CoverSample;  // behind the popup that shows the reward
  Engine::Ref<MultipleSourcesCoinTextView> CoinNumText;            // may be missing
};

}  // namespace Home
