#pragma once

namespace GameView {

// For QuitLevelPopup, which asks whether to leave a running level.
struct QuitLevelPopupParam {
  bool CloseWithQuitButtonPressed = false;  // answer
};

}  // namespace GameView
