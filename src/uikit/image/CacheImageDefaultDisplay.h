#pragma once

#include "engine/draw/SpriteView.h"
#include "uikit/image/CacheImageDisplay.h"

namespace UiKit {

// Shows it in the SpriteView of its node.
class CacheImageDefaultDisplay : public CacheImageDisplay {
 public:
  void SetNewInfo(const CacheImageDisplayArgs& args) override;
  void ClearTexture() override { Image().SetTexture(nullptr); }
  void OnLoadingTexture() override { Image().SetColor({1, 1, 1, 0}); }
  void OnTexture2DLoaded(const Engine::Texture::Ptr& texture) override;
  Engine::Texture::Ptr GetUsingTexture() const override;

 private:
  Engine::SpriteView& Image() const;
};

}  // namespace UiKit
