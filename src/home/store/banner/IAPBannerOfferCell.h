#pragma once

#include "home/reward/CommonRewardItemView.h"
#include "home/store/banner/BaseIAPBannerCell.h"

namespace Home {

// A bundle on a strip of offers. Its templates differ in how many items they show and whose countdown.
class IAPBannerOfferCell : public BaseIAPBannerCell {
 public:
  void UpdateUi(const Framework::UiPageViewMeta::Ptr& meta) override;

  static void Describe(Engine::TypeBuilder<IAPBannerOfferCell>& type);

 protected:
  void HandleCellClick(Engine::Action cellFail, Engine::Action cellSucceed) override;

 private:
  void ShowTag();

  Engine::Ref<Engine::TextView> coinText;
  Engine::Ref<Engine::TextView> priceText;
  std::vector<Engine::Ref<CommonRewardItemView>> items;
  // All of these may be missing.
  Engine::Ref<Engine::Node> tag;
  Engine::Ref<Engine::TextView> tagText;
  Engine::Ref<Engine::TextView> maxLifeText;
  Engine::Ref<Engine::Node> timer;
};

}  // namespace Home
