// A frame of the fullest shipped level, with everything that a level has on the screen.

#include <benchmark/benchmark.h>

#include <chrono>
#include <thread>

#include "app/auto/ScreenPlayer.h"
#include "app/start/GameStart.h"
#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/Log.h"
#include "engine/draw/Screen.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/level/LevelManager.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "layers/Layers.h"
#include "player/Ferrule.h"

using Engine::FrameLoop;
using Engine::Screen;

namespace {

constexpr double Frame = 1.0 / 60;

// The number of the first level whose first part has that many tiles.
int FindLevel(size_t tiles) {
  auto& levels = GameCore::LevelManager::Instance();
  for (int index = 0;; ++index) {
    const auto level = levels.GetLevelInfoByIndex(index);
    if (!level) throw std::runtime_error("no level has so many tiles");
    const auto boards = GameCore::GameManager::Instance().LoadLevelData(*level);
    if (!boards.empty() && boards.front()->TileDatas.size() >= tiles) return index + 1;
  }
}

void OpenFullLevel() {
  const auto folder = std::filesystem::temp_directory_path() / "velmora_bench_level";
  std::filesystem::remove_all(folder);
  Engine::Folders::SetPersistent(folder / "data");
  Engine::Folders::SetCache(folder / "cache");
  Engine::Log::SetPrinting(false);
  Screen::Instance().SetDrawing(false);
  Layers::Register();
  const auto start = Engine::RoutineRunner::Shared().Start(App::GameStart::Run());
  while (start.IsRunning()) {
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
    FrameLoop::Instance().Step(0.05);
  }
  Player::Ferrule::DoAction("level_jump", FindLevel(150));
  static App::ScreenPlayer player(1);
  player.OpenLevel();
  FrameLoop::Instance().StepFor(5);
  std::atexit(App::GameStart::End);
}

void LevelFrame(benchmark::State& state) {
  static const bool isOpen = (OpenFullLevel(), true);
  for (auto _ : state) FrameLoop::Instance().Step(isOpen ? Frame : 0);
  state.counters["tiles"] = static_cast<double>(GameView::GamePlayerViewHelper::TileViewCount());
}
BENCHMARK(LevelFrame)->Unit(benchmark::kMicrosecond);

// What the processor does for drawing, without the graphics driver.
void LevelDrawing(benchmark::State& state) {
  Screen::Instance().SetDrawing(true);
  for (auto _ : state) Screen::Instance().Draw();
  state.counters["calls"] = Screen::Instance().CallCount();
  state.counters["quads"] = Screen::Instance().QuadCount();
}
BENCHMARK(LevelDrawing)->Unit(benchmark::kMicrosecond);

}  // namespace
