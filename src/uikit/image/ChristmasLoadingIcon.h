#pragma once

#include "engine/motion/Tween.h"
#include "uikit/image/CacheImageBGLoading.h"

namespace UiKit {

// A coloured plate with a sign that spins in bursts.
class ChristmasLoadingIcon : public CacheImageBGLoading {
 public:
  float Aim = -360;  // degrees of one burst

  bool ShowLoading(const CacheImageDefaultLoadingArgs& args) override;
  void HiddenLoading() override;

  static void Describe(Engine::TypeBuilder<ChristmasLoadingIcon>& type);

 private:
  Engine::Tween _tweener;
};

}  // namespace UiKit
