#pragma once

#include "app/debug/DebugPanel.h"

namespace App {

// Opens any level, and gives stars.
class LevelDebugView : public DebugPanel {
 public:
  static void Describe(Engine::TypeBuilder<LevelDebugView>& type);

 private:
  void OnClickLevelIndex();  // plays that level without moving the player there
  void OnClickJumpLevel();
  void OnClickLevelListKey();
  void OnClickAddStar();
};

}  // namespace App
