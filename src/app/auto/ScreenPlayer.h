#pragma once

#include "game/core/level/AutoPlayer.h"

namespace GameCore {
class TileData;
}

namespace App {

// Plays levels off screen through taps, with the eyes and the haste of a quick person. Runs the frames itself.
class ScreenPlayer {
 public:
  explicit ScreenPlayer(uint32_t seed) : _player(seed) {}

  // Goes from the home scene into the next level and waits for its board.
  void OpenLevel();
  // Taps the tile as soon as touches reach it. Throws when they do not within some seconds.
  void Tap(const GameCore::TileData& tile);
  // Taps what it likes best. False when the part is over or no tile can be tapped.
  bool TapNext();
  bool IsLevelOver() const;  // won or lost, all parts
  // Until everything that moves on behalf of taps has arrived.
  void Settle();

 private:
  GameCore::AutoPlayer _player;
};

}  // namespace App
