#pragma once

namespace GameView {

// For CorePlaySettingsPopup, the settings within a level.
struct CorePlaySettingsPopupParam {
  bool ShouldQuit = false;  // answer: the player wants to leave the level
};

}  // namespace GameView
