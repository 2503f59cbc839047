/*
 * Saves pictures of a level's boards one after another. The start loads the boards and enters the
 * game scene; the view then reports itself, gets a board, and calls back when it is ready to be
 * saved, which leads to the next one. _view, _boards and _next hold the run, and Stop clears them.
 */
#include "game/view/controller/ScreenshotManager.h"

#include <filesystem>
#include <stdexcept>

#include "engine/draw/Screen.h"
#include "foundation/log/LogManager.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/view/api/IScreenshotView.h"
#include "kit/scenes/SceneActions.h"

namespace GameView {

namespace {
void Log(const std::string& what) { Foundation::LogManager::LogInfo("=== BatchLevelScreenshot === " + what); }
}  // namespace

void ScreenshotManager::StartLevelScreenshotWithDataList(const GameCore::LevelInfo& level, std::string outputPath) {
  Log("Start");
  Stop();
  // If the level cannot be entered the list stays empty, and a view that reports itself is told of
  // the end at once.
  if (App::SceneActions::CanGotoGameScene(level)) _boards = GameCore::GameManager::Instance().LoadLevelData(level);
  _outputPath = std::move(outputPath);
  App::SceneActions::GotoGameScene(level);
}

void ScreenshotManager::OnScreenShotViewInitialized(IScreenshotView& view) {
  _view = &view;
  TryNextLevelScreenshot();
}

void ScreenshotManager::TryNextLevelScreenshot() {
  // _next moves on before the view is called, so a view that answers immediately gets the
  // following board.
  if (_next < _boards.size()) return _view->SetNextScreenShotData(*_boards[_next++]);
  Log("End");
  // Must come before Stop, which clears _view.
  _view->OnScreenshotEnd();
  Stop();
}

void ScreenshotManager::Stop() {
  _view = nullptr;
  _boards.clear();
  _next = 0;
}

void ScreenshotManager::OnScreenShotDataReady(const GameCore::LevelPlayData& board) {
  if (!_view) return;  // the board has gone with its run
  const std::string name = board.TemplateId + "_" + std::to_string(board.ReportInfo.DupParaIndex);
  Log(name);
  const bool isSaved = Foundation::LogManager::Guard(
      "The picture of a board", "VelmoraView", Foundation::FatalLevel::P2, [&] { SaveScreenshot(_outputPath, name); });
  // With 5 boards _next becomes 5, and the call below takes the path to the end.
  if (!isSaved) _next = _boards.size();  // nor could the others be
  TryNextLevelScreenshot();
}

void ScreenshotManager::SaveScreenshot(const std::string& savePath, const std::string& fileName) {
  const std::string path = (std::filesystem::path(savePath) / (fileName + ".png")).string();
  // Throws so that the guard in OnScreenShotDataReady reports the failure and ends the run.
  if (!Engine::Screen::Instance().SavePicture(path)) throw std::runtime_error("cannot write " + path);
}

}  // namespace GameView
