#pragma once

#include "home/reward/AssetsPopupBase.h"

namespace Home {

// The items show themselves for a moment, one after another, and that was it. For screens that have one of their own.
class AssetsTipPopup : public AssetsPopupBase {
 public:
  void Show(const AssetPopupParam& param) override;
  static void Describe(Engine::TypeBuilder<AssetsTipPopup>& type);

 protected:
  int GetLimitMaxCount() const override { return 6; }
  void BuildAsg() override;

 private:
  Engine::Ref<Engine::Node> _targetPos;  // moves to the place that the caller names; the items are around it
  float _nextDelay = 0.5f;               // seconds from one item to the next
};

}  // namespace Home
