#pragma once

#include "home/reward/CommonRewardItemView.h"

namespace Home {

// As the shop shows it: with its own pictures, and the extra space always with the same one.
class ShopAssetItemView : public CommonRewardItemView {
 public:
  static void Describe(Engine::TypeBuilder<ShopAssetItemView>& type);

 protected:
  void UpdateIconSpite() override;

 private:
  Engine::Ref<Engine::SpriteView> _extraSpaceIcon;
  bool _useDefaultIcon = false;  // the picture that it has elsewhere
};

}  // namespace Home
