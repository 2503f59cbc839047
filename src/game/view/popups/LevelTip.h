#pragma once

namespace GameView {

// What is explained before a level: a new prop or obstacle, once in a run of the program.
class LevelTip {
 public:
  // Opens GuidePopup when the player's level has a tip.
  static void Push();
};

}  // namespace GameView
