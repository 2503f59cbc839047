/*
 * Passes the home page's requests on to the coin and star views of the top bar.
 */
#include "home/bars/TopView.h"

#include "home/page/HomeViewHelper.h"

namespace Home {

void TopView::RefreshCoin() { _coinCountText->ShowCoins(); }

void TopView::DoCoinClaimedAnimation(int beforeCoin, int claimedCoin, Engine::Action animationFinished) {
  // Without a fly view the caller still gets its callback, at once.
  if (!_flyCoinView) return animationFinished();
  _flyCoinView->Owner()->SetActive(true);
  // Counts from the old sum to the new one: 100 coins with 50 claimed run from 100 to 150. The
  // refresh at the end replaces that with what the player really owns.
  _flyCoinView->PopUpCoinAnim(beforeCoin, beforeCoin + claimedCoin, Bind(this, [this, animationFinished] {
                                RefreshCoin();
                                animationFinished();
                              }));
}

void TopView::RefreshStarViewState() {
  // The stars show here only when the story is entered by its button.
  _starView->Owner()->SetActive(HomeViewHelper::StorySceneEntranceType() == HomeViewHelper::ByButton);
}

void TopView::EnterCorePlay() {
  if (_flyCoinView) _flyCoinView->Owner()->SetActive(false);
}

void TopView::Describe(Engine::TypeBuilder<TopView>& type) {
  using T = TopView;
  type.Members<&T::_coinCountText, &T::_flyCoinView, &T::_starView>();
}

}  // namespace Home
