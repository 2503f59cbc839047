#pragma once

#include "home/store/cells/CoinPileView.h"
#include "home/store/cells/IAPCell.h"

namespace Home {

// Coins in the shop, before a pile that tells how many. A product that gives nothing to count shows its title.
class IAPCell1 : public IAPCell {
 public:
  static void Describe(Engine::TypeBuilder<IAPCell1>& type);

 protected:
  void ShowProduct() override;

 private:
  Engine::Ref<Engine::TextView> _coin;
  Engine::Ref<CoinPileView> _pile;  // may be missing
};

}  // namespace Home
