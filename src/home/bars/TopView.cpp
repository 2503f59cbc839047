#include "home/bars/TopView.h"

#include "home/page/HomeViewHelper.h"

namespace Home {

void TopView::RefreshCoin() { coinCountText->ShowCoins(); }

void TopView::DoCoinClaimedAnimation(int beforeCoin, int claimedCoin, Engine::Action animationFinished) {
  if (!flyCoinView) return animationFinished();
  flyCoinView->Owner()->SetActive(true);
  flyCoinView->PopUpCoinAnim(beforeCoin, beforeCoin + claimedCoin, Bind(this, [this, animationFinished] {
                               RefreshCoin();
                               animationFinished();
                             }));
}

void TopView::RefreshStarViewState() {
  starView->Owner()->SetActive(HomeViewHelper::StorySceneEntranceType() == HomeViewHelper::ByButton);
}

void TopView::EnterCorePlay() {
  if (flyCoinView) flyCoinView->Owner()->SetActive(false);
}

void TopView::Describe(Engine::TypeBuilder<TopView>& type) {
  using T = TopView;
  type.Members<&T::coinCountText, &T::flyCoinView, &T::starView>();
}

}  // namespace Home
