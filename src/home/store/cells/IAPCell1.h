#pragma once

#include "home/store/cells/IAPCell.h"

namespace Home {

// Coins in the shop, before a pile that tells how many. A product that gives nothing to count shows its title.
class IAPCell1 : public IAPCell {
 public:
  static void Describe(Engine::TypeBuilder<IAPCell1>& type);

 protected:
  void ShowProduct() override;

 private:
  Engine::Ref<Engine::TextView> coin;
  std::vector<Engine::Ref<Engine::Node>> piles;  // the smallest first
  std::vector<int> pilesFrom;                    // from how many coins on each is shown
};

}  // namespace Home
