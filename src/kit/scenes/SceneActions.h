#pragma once

#include "game/core/level/LevelInfo.h"

namespace App {

// Goes from the home screen to a level and back. A level lies on top of the home scene, or of the tool that plays it,
// and the scene below is switched off.
class SceneActions {
 public:
  static constexpr const char* HomeSceneName = "HomeScene";
  static constexpr const char* VelmoraPlayerSceneName = "VelmoraPlayerScene";

  static void GotoHomeScene();
  // Reads it with its pictures, so that it comes at once.
  static void PrepareHomeScene();
  // A level whose files are missing is not opened: the player is told and the files are fetched.
  // Does nothing while a level is open or on its way in.
  static void GotoGameScene(const GameCore::LevelInfo& level);
  // From a level into another one. The home scene stays off in between.
  static void GotoNextGameScene(const GameCore::LevelInfo& level);
  static void FetchLevel();  // for a player who waits for it, who is told
  static void TellThatNoLevelIsLeft();
  static bool CanGotoGameScene(const GameCore::LevelInfo& level);
  static void BackToHomeScene();
  static bool IsInGameScene();

  // The level that the level scene is to play.
  static const GameCore::LevelInfo& NextLevel();
};

}  // namespace App
