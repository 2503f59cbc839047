/*
 * Plays the player's current level with a ScreenPlayer and tells the outcome on standard output,
 * with pictures of the home screen, the beginning, the middle and the end. A lost level and a lack
 * of lives both return 0.
 */
#include "main/AutoLevel.h"

#include <iostream>

#include "app/auto/ScreenPlayer.h"
#include "engine/base/FrameLoop.h"
#include "engine/draw/Screen.h"
#include "game/core/GameManager.h"
#include "game/core/level/LevelManager.h"
#include "game/core/service/IStatisticViewService.h"
#include "player/Ferrule.h"

using Engine::FrameLoop;
using GameCore::GameManager;
using GameCore::PartStatus;

namespace Main {

int PlayLevelOffScreen(const std::filesystem::path& pictures) {
  bool isSaved = true;
  const auto save = [&](const char* name) {
    // After the first failure the short circuit tries no further picture.
    isSaved = isSaved && Engine::Screen::Instance().SavePicture((pictures / name).string());
  };
  const int level = GameCore::LevelManager::Instance().GetCurrentLevelIndex();
  std::cout << "Nobody can watch, so the automatic player takes level " << level << ".\n";

  App::ScreenPlayer player(static_cast<uint32_t>(level));
  save("home.png");
  if (Player::Ferrule::RootAttr().life.current_life <= 0) {
    std::cout << "No life is left for it. The next one comes by itself.\n";
    return 0;
  }
  player.OpenLevel();
  FrameLoop::Instance().StepFor(1);
  save("begin.png");
  int taps = 0;
  // With 90 tiles the picture comes at a count of 45.
  const int middle = GameManager::GetViewService<GameCore::IStatisticViewService>().GetLevelTileCount() / 2;
  while (!player.IsLevelOver()) {
    if (!player.TapNext()) {
      player.Settle();  // the next part comes
      // A second refusal after settling ends the loop, which could otherwise go on without end.
      if (!player.IsLevelOver() && !player.TapNext()) break;
    }
    if (++taps == middle) save("middle.png");
  }
  // Read before the extra four seconds, so nothing that happens in them can alter the verdict.
  const bool isWon = GameManager::Instance().GetPartStatus() == PartStatus::Success;
  FrameLoop::Instance().StepFor(4);
  save("end.png");
  std::cout << (isWon ? "Won" : "Lost") << " with " << taps << " taps. "
            << (isSaved ? "The pictures are in " : "No pictures could be saved in ")
            << std::filesystem::absolute(pictures).string() << "\n";
  return 0;
}

}  // namespace Main
