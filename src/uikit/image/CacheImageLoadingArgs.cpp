#include "uikit/image/CacheImageLoadingArgs.h"

#include "uikit/helpers/UIColorHelper.h"

namespace UiKit {

using Args = CacheImageDefaultLoadingArgs;
using Engine::Insets;

namespace {
constexpr Engine::Color None{0, 0, 0, 0};
}

const Args Args::DefaultLoading{};
const Args Args::Category49{nullptr, Insets{}, None, true};
const Args Args::GalleryCollage = Args::Category49;
const Args Args::CategoryListItem = Args::Category49;
const Args Args::Style900{nullptr, Insets{4, -4, -4, 4}, None, true};
const Args Args::Category49For02{nullptr, Insets{}, UIColorHelper::White249, false};
const Args Args::CategoryListItemFor02 = Args::Category49For02;

}  // namespace UiKit
