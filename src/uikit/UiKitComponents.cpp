#include "uikit/UiKitComponents.h"

#include "engine/template/ComponentTypes.h"

namespace UiKit {

void RegisterUiKitComponents() {}

}  // namespace UiKit
