#pragma once

#include "home/store/cells/IAPCell15.h"

namespace Home {

// The newcomer's bundle in the shop, which names its discount as a plain number.
class IAPCell14 : public IAPCell15 {
 public:
  static void Describe(Engine::TypeBuilder<IAPCell14>& type);

 protected:
  void ShowProduct() override;

 private:
  Engine::Ref<Engine::TextView> _discountText;
};

}  // namespace Home
