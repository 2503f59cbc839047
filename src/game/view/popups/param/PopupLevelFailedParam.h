#pragma once

namespace GameView {

// For LevelFailedPopup, the end of a lost level.
struct PopupLevelFailedParam {
  bool WasClose = false;           // it was played until the bar was full
  bool IsClickedTryAgain = false;  // answer: the level again, or else home
};

}  // namespace GameView
