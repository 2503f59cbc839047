#pragma once

#include "game/core/level/AutoPlayer.h"

namespace Engine {
class Node;
}
namespace GameCore {
class TileData;
}
namespace GameView {
class GamePlayerView;
}

namespace App {

// Plays levels off screen through taps, with the eyes and the haste of a quick person. Runs the frames itself.
class ScreenPlayer {
 public:
  explicit ScreenPlayer(uint32_t seed);
  ~ScreenPlayer();

  // Goes from the home scene into the next level and waits for its board.
  void OpenLevel();
  void AwaitBoard();
  // Taps the tile, or the middle of another object, as soon as touches reach it. Throws when they do not within some
  // seconds.
  void Tap(const GameCore::TileData& tile);
  void Tap(const Engine::Node& node);
  // Taps what it likes best. False when the part is over or no tile can be tapped.
  bool TapNext();
  bool IsLevelOver() const;  // won or lost, all parts
  // Presses a button of the popup that lies on top. Revives are bought while `revives` is set, everything else is left
  // alone. False when there is no popup.
  bool AnswerPopup(bool revives);
  // Until everything that moves on behalf of taps has arrived.
  void Settle();
  // The level on the screen; null when there is none.
  static GameView::GamePlayerView* Level();

 private:
  bool CloseAny();
  GameCore::AutoPlayer _player;
};

}  // namespace App
