#include "uikit/UiKitComponents.h"

#include "engine/template/ComponentTypes.h"
#include "uikit/helpers/LocalizationText.h"
#include "uikit/input/MgrInput.h"
#include "uikit/input/TodayTouchZoom.h"
#include "uikit/list/RecycleView.h"
#include "uikit/list/ScrollRectFaster.h"
#include "uikit/screen/SafeAreaAdapter.h"
#include "uikit/widgets/BackButton.h"
#include "uikit/widgets/LoadProcessSqueezeColor.h"
#include "uikit/widgets/ProgressBar.h"

namespace UiKit {

void RegisterUiKitComponents() {
  using Engine::ComponentTypes;
  ComponentTypes::Register<BackButton>("BackButton");
  ComponentTypes::Register<LoadProcessSqueezeColor>("LoadProcessSqueezeColor");
  ComponentTypes::Register<LocalizationText>("LocalizationText", "localizationID");
  ComponentTypes::Register<MgrInput>("MgrInput");
  ComponentTypes::Register<ProgressBar>("ProgressBar");
  ComponentTypes::Register<RecycleView>("RecycleView");
  ComponentTypes::Register<SafeAreaAdapter>("SafeAreaAdapter");
  ComponentTypes::Register<ScrollRectFaster>("ScrollRectFaster");
  ComponentTypes::Register<TodayTouchZoom>("TodayTouchZoom");
}

}  // namespace UiKit
