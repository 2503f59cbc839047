#pragma once

namespace GameView {

// Watches the bar for a player who is stuck.
class IHints {
 public:
  virtual ~IHints() = default;
  virtual void OnTileAnimationFinished() = 0;  // a tile has landed in the bar
};

}  // namespace GameView
