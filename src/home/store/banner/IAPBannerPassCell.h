#pragma once

#include "home/store/banner/BaseIAPBannerCell.h"

namespace Home {

// The pass on a strip of offers: a tap opens the popup that sells it.
class IAPBannerPassCell : public BaseIAPBannerCell {
 public:
  void UpdateUi(const Framework::UiPageViewMeta::Ptr& meta) override;

  static void Describe(Engine::TypeBuilder<IAPBannerPassCell>& type);

 protected:
  void HandleCellClick(Engine::Action cellFail, Engine::Action cellSucceed) override;
  const char* PlainTitle() const override { return "Tile Pass"; }
  const char* PlainDescription() const override { return "Unlock Special Rewards!"; }

 private:
  Engine::Ref<Engine::TextView> _buttonText;
};

}  // namespace Home
