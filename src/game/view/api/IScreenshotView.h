#pragma once

namespace GameCore {
class LevelPlayData;
}

namespace GameView {

// Shows one board after another for pictures of levels.
class IScreenshotView {
 public:
  virtual ~IScreenshotView() = default;
  virtual void SetNextScreenShotData(GameCore::LevelPlayData& board) = 0;
  virtual void OnScreenshotEnd() = 0;
};

}  // namespace GameView
