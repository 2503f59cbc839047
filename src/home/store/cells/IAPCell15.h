#pragma once

#include "home/store/cells/IAPCell10.h"

namespace Home {

// The bundle of a live event in the shop, with the event's time and its discount, also for the cell type 14.
class IAPCell15 : public IAPCell10 {
 public:
  static void Describe(Engine::TypeBuilder<IAPCell15>& type);

 protected:
  void ShowProduct() override;
  std::string CoinText(const Player::Reward2& reward) const override;

 private:
  Engine::Ref<Engine::Node> _timer;
  Engine::Ref<Engine::TextView> _discountText;  // a plain number
};

}  // namespace Home
