#include "uikit/UiKitComponents.h"

#include "engine/template/ComponentTypes.h"
#include "uikit/helpers/LocalizationText.h"
#include "uikit/screen/SafeAreaAdapter.h"

namespace UiKit {

void RegisterUiKitComponents() {
  using Engine::ComponentTypes;
  ComponentTypes::Register<LocalizationText>("LocalizationText", "localizationID");
  ComponentTypes::Register<SafeAreaAdapter>("SafeAreaAdapter");
}

}  // namespace UiKit
