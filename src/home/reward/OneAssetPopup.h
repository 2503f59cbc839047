#pragma once

#include "home/reward/AssetsPopupBase.h"

namespace Home {

// A single item in the middle of the screen.
class OneAssetPopup : public AssetsPopupBase {
 public:
  void ClickForContinue() override;
  static void Describe(Engine::TypeBuilder<OneAssetPopup>& type);

 protected:
  int GetLimitMaxCount() const override { return 1; }
  void BuildAsg() override;
  void PlayAsg() override { _startParticle->SetActive(true); }  // it flies at the tap

 private:
  Engine::Ref<Engine::Node> _startParticle;
};

}  // namespace Home
