#pragma once

#include "home/store/cells/IAPCell.h"

namespace Home {

// The pass in the shop: a tap opens the popup that sells it.
class IAPCell13 : public IAPCell {
 public:
  static void Describe(Engine::TypeBuilder<IAPCell13>& type) { type.Base<IAPCell>(); }

 protected:
  void HandleClick(Engine::Action finished) override;
};

}  // namespace Home
