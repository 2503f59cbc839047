#pragma once

#include "home/reward/AssetsPopupBase.h"

namespace Home {

// Up to ten items, which fly one after another.
class MultiAssetsPopup : public AssetsPopupBase {
 public:
  void ClickForContinue() override;
  static void Describe(Engine::TypeBuilder<MultiAssetsPopup>& type);

 protected:
  int GetLimitMaxCount() const override { return 10; }
  void BuildAsg() override;

 private:
  float _itemNextDelay = 0.1f;  // seconds from one to the next
};

}  // namespace Home
