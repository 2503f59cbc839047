#pragma once

#include "uikit/image/CacheImageLoadingArgs.h"
#include "uikit/widgets/FrameAnimation.h"

namespace UiKit {

// The turning sign in the middle of a picture that is on the way.
class CacheImageLoadingIcon : public Engine::Component {
 public:
  bool ShowLoading(const CacheImageDefaultLoadingArgs& args);
  void HiddenLoading();

  void OnStart() override;
  static void Describe(Engine::TypeBuilder<CacheImageLoadingIcon>& type);

 private:
  Engine::Ref<Engine::SpriteView> _image;
  Engine::Ref<FrameAnimation> _animation;
  bool _customIconSize = false;
};

}  // namespace UiKit
