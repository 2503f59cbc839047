#pragma once

namespace GameView {

// For LevelFailedPopup, the end of a lost level.
struct PopupLevelFailedParam {
  bool IsClickedTryAgain = false;  // answer: the level again, or else home
};

}  // namespace GameView
