#include "uikit/image/CacheImageLoadingArgs.h"

#include "uikit/helpers/UIColorHelper.h"

namespace UiKit {

using LoadingArgs = CacheImageDefaultLoadingArgs;
using Engine::Insets;

namespace {
constexpr Engine::Color Clear{0, 0, 0, 0};
}

const LoadingArgs LoadingArgs::DefaultLoading{};
const LoadingArgs LoadingArgs::Category49{nullptr, Insets{}, Clear, true};
const LoadingArgs LoadingArgs::GalleryCollage = LoadingArgs::Category49;
const LoadingArgs LoadingArgs::CategoryListItem = LoadingArgs::Category49;
const LoadingArgs LoadingArgs::Style900{nullptr, Insets{4, -4, -4, 4}, Clear, true};
const LoadingArgs LoadingArgs::Category49For02{nullptr, Insets{}, UIColorHelper::White249, false};
const LoadingArgs LoadingArgs::CategoryListItemFor02 = LoadingArgs::Category49For02;

}  // namespace UiKit
