#pragma once

namespace Player {
struct ConfigClientLevelTipsRawMeta;
}

namespace GameView {

// For GuidePopup, which introduces a new prop or obstacle.
struct PopupGuideParam {
  int LevelIndex = 0;
  const Player::ConfigClientLevelTipsRawMeta* LevelTipsRawMeta = nullptr;  // a row of the loaded table
};

}  // namespace GameView
