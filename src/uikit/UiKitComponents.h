#pragma once

namespace UiKit {

// Makes the components of this folder known to view templates.
void RegisterUiKitComponents();

}  // namespace UiKit
