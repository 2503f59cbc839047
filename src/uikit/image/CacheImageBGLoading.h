#pragma once

#include "engine/draw/SpriteView.h"
#include "uikit/image/CacheImageLoading.h"

namespace UiKit {

// Colours the plate behind the picture while it is on the way.
class CacheImageBGLoading : public CacheImageLoading {
 public:
  void SetBG(Engine::SpriteView* image) { _bg = image; }

  bool ShowLoading(const CacheImageDefaultLoadingArgs& args) override;
  void HiddenLoading() override;

 private:
  Engine::Ref<Engine::SpriteView> _bg;
  bool _isLoading = false;
};

}  // namespace UiKit
