#pragma once

#include <string>

#include "engine/base/Delegate.h"
#include "uikit/helpers/QVUtils.h"
#include "uikit/image/CacheImageDisplay.h"
#include "uikit/image/CacheImageLoading.h"

namespace UiKit {

// What a CacheImage shows, and how.
struct CacheImageBuilder {
  std::string Url = {};
  std::string Des = {};
  Engine::Action SetTextureSucc = nullptr;
  Engine::Action SetTextureFail = nullptr;
  Engine::Ref<CacheImageLoading> LoadingUI = nullptr;  // null: the view's own, or the kit's
  CacheImageDefaultLoadingArgs LoadingArgs = CacheImageDefaultLoadingArgs::DefaultLoading;
  Engine::Ref<CacheImageDisplay> Display = nullptr;  // null: that of the child "display"
  CacheImageDisplayArgs DisplayArgs = CacheImageDisplayArgs::Default;

  // Keeps the picture in that file of the folder for pictures.
  CacheImageBuilder& SetCacheDesPath(std::string_view relativePath) {
    Des = QVUtils::GetCacheFilePath(relativePath);
    return *this;
  }
};

}  // namespace UiKit
