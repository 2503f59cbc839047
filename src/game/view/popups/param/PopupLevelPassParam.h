#pragma once

namespace GameView {

// For LevelPassPopup, which shows the prize of a won level.
struct PopupLevelPassParam {
  int levelCoin = 0;
  int levelMultiple = 0;           // the multiplier offered for a watched advert; 0 or less: none
  bool IsClickedContinue = false;  // answer: play on instead of going home
};

}  // namespace GameView
