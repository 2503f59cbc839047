#pragma once

namespace GameView {

// Makes the popups of this folder known to view templates and to the popup stack.
void RegisterPopupComponents();

}  // namespace GameView
