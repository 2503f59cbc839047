#pragma once

#include "uikit/image/CacheImageBGLoading.h"
#include "uikit/image/CacheImageLoadingIcon.h"

namespace UiKit {

// A coloured plate with a turning sign.
class CacheImageDefaultLoading : public CacheImageBGLoading {
 public:
  bool ShowLoading(const CacheImageDefaultLoadingArgs& args) override {
    const bool isShown = CacheImageBGLoading::ShowLoading(args);
    if (_loadingIcon) _loadingIcon->ShowLoading(args);
    return isShown;
  }
  void HiddenLoading() override {
    CacheImageBGLoading::HiddenLoading();
    if (_loadingIcon) _loadingIcon->HiddenLoading();
  }

  static void Describe(Engine::TypeBuilder<CacheImageDefaultLoading>& type) {
    type.Members<&CacheImageDefaultLoading::_loadingIcon>();
  }

 private:
  Engine::Ref<CacheImageLoadingIcon> _loadingIcon;
};

}  // namespace UiKit
