/*
 * Shows the one pile whose range of coins holds the given count, and no pile below the first
 * limit.
 */
#include "home/store/cells/CoinPileView.h"

namespace Home {

void CoinPileView::Show(int coins) {
  for (size_t i = 0; i < _piles.size(); ++i) {
    // A pile gives way once the next one's limit is reached: with limits 0, 100 and 500, 100 coins
    // show the second pile. The last has no upper limit.
    const bool isTooSmall = i + 1 < _pilesFrom.size() && coins >= _pilesFrom[i + 1];
    _piles[i]->SetActive(coins >= _pilesFrom[i] && !isTooSmall);
  }
}

void CoinPileView::Describe(Engine::TypeBuilder<CoinPileView>& type) {
  type.Members<&CoinPileView::_piles, &CoinPileView::_pilesFrom>();
}

}  // namespace Home
