#pragma once

namespace GameCore {
class TileData;
}

namespace GameView {

class GameViewService;

class TileTipsHelper {
 public:
  // Shows over a blocker which tile it waits for; nobody need wait for it.
  static void ShowTips(GameViewService& service, const GameCore::TileData& blocker);
};

}  // namespace GameView
