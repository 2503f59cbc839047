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

  Engine::Ref<Engine::TextView> _coinText;
  Engine::Ref<Engine::TextView> _priceText;
  std::vector<Engine::Ref<CommonRewardItemView>> _items;
  Engine::Ref<Engine::Node> _tag;
  Engine::Ref<Engine::TextView> _tagText;
  // Both of these may be missing.
  Engine::Ref<Engine::TextView> _maxLifeText;
  Engine::Ref<Engine::Node> _timer;
};

}  // namespace Home
