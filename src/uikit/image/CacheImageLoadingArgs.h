#pragma once

#include <optional>

#include "engine/base/Color.h"
#include "engine/draw/Sprite.h"

namespace UiKit {

// How a CacheImage looks while its picture is on the way. Without a colour it is the kit's own.
struct CacheImageDefaultLoadingArgs {
  Engine::Sprite::Ptr LoadingImageSprite;  // null: the kit's plate
  // From the edges of the view to those of the plate, along the axes: Left 4 and Right -4 leave a border of 4.
  std::optional<Engine::Insets> LoadingRectOffset;
  Engine::Color LoadingBgColor{0, 0, 0, 0};
  bool ShowLogoInLoading = true;

  static const CacheImageDefaultLoadingArgs DefaultLoading;
  static const CacheImageDefaultLoadingArgs Category49;
  static const CacheImageDefaultLoadingArgs GalleryCollage;
  static const CacheImageDefaultLoadingArgs CategoryListItem;
  static const CacheImageDefaultLoadingArgs Style900;
  static const CacheImageDefaultLoadingArgs Category49For02;
  static const CacheImageDefaultLoadingArgs CategoryListItemFor02;
};

}  // namespace UiKit
