#pragma once

#include "home/reward/CommonRewardItemView.h"
#include "home/store/cells/IAPCell.h"
#include "home/store/cells/IAPCellTagView.h"

namespace Home {

// The bundle of a live event in the shop, with everything that it gives.
class IAPCell15 : public IAPCell {
 public:
  static void Describe(Engine::TypeBuilder<IAPCell15>& type);

 protected:
  void ShowProduct() override;

 private:
  Engine::Ref<IAPCellTagView> tagView;  // may be missing
  Engine::Ref<Engine::TextView> title;
  Engine::Ref<Engine::TextView> coinCount;
  std::vector<Engine::Ref<CommonRewardItemView>> items;
  Engine::Ref<Engine::Node> timer;
};

}  // namespace Home
