#pragma once

#include "engine/draw/Texture.h"
#include "engine/scene/Component.h"
#include "uikit/image/CacheImageDisplayArgs.h"

namespace UiKit {

// Puts the picture of a CacheImage on the screen.
class CacheImageDisplay : public Engine::Component {
 public:
  virtual void SetNewInfo(const CacheImageDisplayArgs& args) = 0;
  virtual void ClearTexture() = 0;
  virtual void OnLoadingTexture() = 0;
  virtual void OnTexture2DLoaded(const Engine::Texture::Ptr& texture) = 0;
  virtual Engine::Texture::Ptr GetUsingTexture() const = 0;
};

}  // namespace UiKit
