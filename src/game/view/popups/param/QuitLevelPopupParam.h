#pragma once

namespace GameView {

// For QuitLevelPopup, which asks whether to leave a running level.
struct QuitLevelPopupParam {
  bool CloseWithQuitButtonPressed = false;  // answer
  // Neither while it comes in.
  bool IsShown = false;
  bool IsCovered = false;  // by another popup
};

}  // namespace GameView
