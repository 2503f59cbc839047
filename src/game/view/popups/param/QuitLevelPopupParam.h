#pragma once

#include <optional>

namespace GameView {

// For QuitLevelPopup, which asks whether to leave a running level.
struct QuitLevelPopupParam {
  bool CloseWithQuitButtonPressed = false;  // answer
  // Neither while it comes in.
  std::optional<double> ShownSince;  // by the real time of the frames
  bool IsCovered = false;            // by another popup
};

}  // namespace GameView
