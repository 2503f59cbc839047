#pragma once

namespace GameView {

// Times of the tiles, in seconds, and their scales.
struct TileConfig {
  static inline bool IsY = true;  // a new board flies in from above, otherwise from the right

  static constexpr float XDelayTime = 0.05f;  // between columns, rows and layers when a board flies in
  static constexpr float YDelayTime = 0.05f;
  static constexpr float ZDelayTime = 0.03f;
  static constexpr float MoveSpeed = 0.04f;  // for each unit of a flight
  static constexpr float MoveAnimationMinTime = 0.15f;
  static constexpr float Match3DelayInterval = 0.045f;  // before matched tiles vanish

  static constexpr float PressedScale = 1.4f;   // of its scale at rest
  static constexpr float LeapingScale = 1.35f;  // of its scale at rest
  static constexpr float ScaleInBag = 0.84f;
  static constexpr float LandingScale = 1.06f;  // of that, for a moment
  static constexpr float LandingTime = 0.12f;
};

}  // namespace GameView
