#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Tracked.h"
#include "foundation/pattern/Singleton.h"

namespace GameCore {
class LevelPlayData;
struct LevelInfo;
}  // namespace GameCore

namespace GameView {

class IScreenshotView;

// Makes a picture of every board of a level, for those who design them: opens the level and shows one board after
// another without playing.
class ScreenshotManager : public Foundation::Singleton<ScreenshotManager>, public Engine::Tracked {
 public:
  void StartLevelScreenshotWithDataList(const GameCore::LevelInfo& level, std::string outputPath);
  bool NeedLevelScreenShot() const { return !_boards.empty(); }
  // From the level's scene: it is there; a board is shown.
  void OnScreenShotViewInitialized(IScreenshotView& view);
  void OnScreenShotDataReady(const GameCore::LevelPlayData& board);
  void Stop();  // the scene closes; the next level is an ordinary one

  static void SaveScreenshot(const std::string& savePath, const std::string& fileName);

 private:
  void TryNextLevelScreenshot();

  std::string _outputPath;
  std::vector<std::unique_ptr<GameCore::LevelPlayData>> _boards;  // none while no run is on
  size_t _next = 0;
  IScreenshotView* _view = nullptr;
};

}  // namespace GameView
