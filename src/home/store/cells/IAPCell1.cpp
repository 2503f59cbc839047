#include "home/store/cells/IAPCell1.h"

#include "home/store/cells/IAPUtil.h"

namespace Home {

void IAPCell1::ShowProduct() {
  const Player::Reward2 reward = Meta().Product.GetReward();
  if (reward.Content.empty()) return _coin->SetText(Title());
  const int count = reward.Content.front().Value;
  _coin->SetText(IAPUtil::ThousandsPlusSpace(std::to_string(count)));
  for (size_t i = 0; i < _piles.size(); ++i) {
    const bool isTooSmall = i + 1 < _pilesFrom.size() && count >= _pilesFrom[i + 1];
    _piles[i]->SetActive(count >= _pilesFrom[i] && !isTooSmall);
  }
}

void IAPCell1::Describe(Engine::TypeBuilder<IAPCell1>& type) {
  using T = IAPCell1;
  type.Base<IAPCell>();
  type.Members<&T::_coin, &T::_piles, &T::_pilesFrom>();
}

}  // namespace Home
