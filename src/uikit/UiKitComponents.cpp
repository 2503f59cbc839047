/*
 * Registers the UI kit's component types with ComponentTypes.
 */
#include "uikit/UiKitComponents.h"

#include "engine/template/ComponentTypes.h"
#include "uikit/gallery/CanvasGallery.h"
#include "uikit/gallery/GalleryCards.h"
#include "uikit/gallery/GalleryLists.h"
#include "uikit/gallery/GalleryMore.h"
#include "uikit/gallery/GalleryPictures.h"
#include "uikit/gallery/GalleryTable.h"
#include "uikit/gallery/GalleryWidgets.h"
#include "uikit/helpers/LocalizationText.h"
#include "uikit/image/CacheImage.h"
#include "uikit/image/CacheImageDefaultDisplay.h"
#include "uikit/image/CacheImageDefaultLoading.h"
#include "uikit/image/ChristmasLoadingIcon.h"
#include "uikit/input/MgrInput.h"
#include "uikit/input/TodayTouchZoom.h"
#include "uikit/list/RecycleView.h"
#include "uikit/list/ScrollRectFaster.h"
#include "uikit/screen/SafeAreaAdapter.h"
#include "uikit/widgets/BackButton.h"
#include "uikit/widgets/FrameAnimation.h"
#include "uikit/widgets/LoadProcessSqueezeColor.h"
#include "uikit/widgets/ProgressBar.h"

namespace UiKit {

void RegisterUiKitComponents() {
  using Engine::ComponentTypes;
  // The types are template arguments, so each must be declared by an include above; a new
  // component needs its header there and its place in a list. CacheImageLoadingIcon, GalleryCard
  // and RecycleBtnToTop have no include of their own name and come with another header.
  ComponentTypes::Register<BackButton, CacheImage, CacheImageDefaultDisplay, CacheImageDefaultLoading,
                           CacheImageLoadingIcon, CanvasGallery, ChristmasLoadingIcon, FrameAnimation, GalleryCard,
                           GalleryCards, GalleryLists, GalleryMore, GalleryPictures, GalleryTable, GalleryWidgets,
                           LoadProcessSqueezeColor>();
  // Has a call of its own because it passes two texts, which the other types do without. The names
  // run in alphabetical order across all three calls.
  ComponentTypes::Register<LocalizationText>("LocalizationText", "localizationID");
  ComponentTypes::Register<MgrInput, ProgressBar, RecycleBtnToTop, RecycleView, SafeAreaAdapter, ScrollRectFaster,
                           TodayTouchZoom>();
}

}  // namespace UiKit
