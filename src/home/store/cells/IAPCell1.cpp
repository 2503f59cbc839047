/*
 * Shows the count of the reward's first entry with a pile to match.
 */
#include "home/store/cells/IAPCell1.h"

#include "home/store/cells/IAPUtil.h"

namespace Home {

void IAPCell1::ShowProduct() {
  const Player::Reward2 reward = Meta().Product.GetReward();
  // With no entry there is no count to read, so the title stands in its place and the pile is left
  // as it is.
  if (reward.Content.empty()) return _coin->SetText(Title());
  const int count = reward.Content.front().Value;
  _coin->SetText(IAPUtil::ThousandsPlusSpace(std::to_string(count)));
  if (_pile) _pile->Show(count);
}

void IAPCell1::Describe(Engine::TypeBuilder<IAPCell1>& type) {
  using T = IAPCell1;
  type.Base<IAPCell>();
  type.Members<&T::_coin, &T::_pile>();
}

}  // namespace Home
