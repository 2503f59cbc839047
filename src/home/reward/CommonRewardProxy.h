#pragma once

#include <optional>

#include "engine/scene/Node.h"
#include "framework/popup/PopupFullScreenCover.h"
#include "home/bars/MultipleSourcesCoinTextView.h"
#include "player/reward/CommonRewardItemData.h"

namespace Home {

// Where a scene collects rewards: the places to which their items fly, and the number that counts the coins.
class CommonRewardProxy : public Engine::Tracked {
 public:
  Engine::Ref<Engine::Node> RewardCoinCollectGo;
  Engine::Ref<Engine::Node> RewardPropCollectGo;  // also of everything that has no place of its own
  Engine::Ref<Engine::Node> RewardLifeCollectGo;
  Engine::Ref<Framework::PopupFullScreenCoverSample> CoverSample;  // behind the popup that shows the reward
  Engine::Ref<MultipleSourcesCoinTextView> CoinNumText;            // may be missing

  // All of them at one place, without a number.
  static std::shared_ptr<CommonRewardProxy> At(Engine::Node* place);

  // While a reward is shown the number counts only the coins that have landed.
  void OnShow();
  void OnHide();

  void ResetCoverSampleAni();
  void PlayCoverSampleHideAni(float seconds);

  Engine::Vec2 GetCollectPosition(const Player::CommonRewardItemData& item) const;
  // What happens when the item has landed; may be nothing.
  Engine::Action GetAssetFlyEndAction(const Player::CommonRewardItemData& item);

 private:
  void InitHomeCoinTextShow();
  void UpdateHomeCoinTextShow(int addNum);
  void HideHomeCoinTextShow();

  std::optional<int> _coinNum;  // as the number shows them from OnShow to OnHide
};

}  // namespace Home
