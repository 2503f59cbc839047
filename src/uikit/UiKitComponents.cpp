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
  ComponentTypes::Register<BackButton>("BackButton");
  ComponentTypes::Register<CacheImage>("CacheImage");
  ComponentTypes::Register<CacheImageDefaultDisplay>("CacheImageDefaultDisplay");
  ComponentTypes::Register<CacheImageDefaultLoading>("CacheImageDefaultLoading");
  ComponentTypes::Register<CacheImageLoadingIcon>("CacheImageLoadingIcon");
  ComponentTypes::Register<CanvasGallery>("CanvasGallery");
  ComponentTypes::Register<ChristmasLoadingIcon>("ChristmasLoadingIcon");
  ComponentTypes::Register<FrameAnimation>("FrameAnimation");
  ComponentTypes::Register<GalleryCard>("GalleryCard");
  ComponentTypes::Register<GalleryCards>("GalleryCards");
  ComponentTypes::Register<GalleryLists>("GalleryLists");
  ComponentTypes::Register<GalleryMore>("GalleryMore");
  ComponentTypes::Register<GalleryPictures>("GalleryPictures");
  ComponentTypes::Register<GalleryTable>("GalleryTable");
  ComponentTypes::Register<GalleryWidgets>("GalleryWidgets");
  ComponentTypes::Register<LoadProcessSqueezeColor>("LoadProcessSqueezeColor");
  ComponentTypes::Register<LocalizationText>("LocalizationText", "localizationID");
  ComponentTypes::Register<MgrInput>("MgrInput");
  ComponentTypes::Register<ProgressBar>("ProgressBar");
  ComponentTypes::Register<RecycleBtnToTop>("RecycleBtnToTop");
  ComponentTypes::Register<RecycleView>("RecycleView");
  ComponentTypes::Register<SafeAreaAdapter>("SafeAreaAdapter");
  ComponentTypes::Register<ScrollRectFaster>("ScrollRectFaster");
  ComponentTypes::Register<TodayTouchZoom>("TodayTouchZoom");
}

}  // namespace UiKit
