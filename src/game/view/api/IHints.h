#pragma once

namespace GameView {

// Watches the bar for a player who is stuck.
class IHints {
 public:
  virtual ~IHints() = default;
  virtual void OnTileAnimationFinished() = 0;  // the last tile on its way to the bar has landed
};

}  // namespace GameView
