#pragma once

#include "app/debug/DebugPanel.h"

namespace App {

// Opens any level, gives stars and makes pictures of boards.
class LevelDebugView : public DebugPanel {
 public:
  static void Describe(Engine::TypeBuilder<LevelDebugView>& type);

 private:
  void OnClickLevelIndex();  // plays that level without moving the player there
  void OnClickJumpLevel();
  void OnClickLevelListKey();
  void OnClickAddStar();
  void OnClickPictures();
  void OnClickOverlay();  // names the boards of levels, from now on or no longer
};

}  // namespace App
