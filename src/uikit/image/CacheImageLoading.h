#pragma once

#include "engine/scene/Component.h"
#include "uikit/image/CacheImageLoadingArgs.h"

namespace UiKit {

// What a CacheImage shows until its picture is there.
class CacheImageLoading : public Engine::Component {
 public:
  virtual bool ShowLoading(const CacheImageDefaultLoadingArgs& args) = 0;  // whether it shows now
  virtual void HiddenLoading() = 0;
};

}  // namespace UiKit
