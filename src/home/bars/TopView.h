#pragma once

#include "home/bars/FlyCoinView.h"
#include "home/bars/StarView.h"

namespace Home {

// The top bar of the home page: coins, lives, stars.
class TopView : public Engine::Component {
 public:
  void OnCreated() override { RefreshStarViewState(); }

  void RefreshCoin();
  // Coins that the player owns already fly in.
  void DoCoinClaimedAnimation(int beforeCoin, int claimedCoin, Engine::Action animationFinished);
  void DoStarFlyAnimation(Engine::Action finishedCallback) { _starView->FlyStarAnimation(std::move(finishedCallback)); }
  void RefreshStar() { _starView->UpdateIcon(); }
  void RefreshStarViewState();
  void EnterCorePlay();

  static void Describe(Engine::TypeBuilder<TopView>& type);

 private:
  Engine::Ref<MultipleSourcesCoinTextView> _coinCountText;
  Engine::Ref<FlyCoinView> _flyCoinView;  // inactive until coins fly
  Engine::Ref<StarView> _starView;
};

}  // namespace Home
