// Frames and taps of the fullest shipped level, with everything that a level has on the screen.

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

// Walks the levels from index 0 until there is no further one, and compares the tiles of each
// level's first board. On a tie the earlier level stays: counts of 60, 90 and 90 choose index 1.
// The result is 2, since the action counts levels from 1.
int FindFullestLevel() {
  auto& levels = GameCore::LevelManager::Instance();
  int fullest = 0;
  size_t most = 0;
  for (int index = 0; const auto level = levels.GetLevelInfoByIndex(index); ++index) {
    const auto boards = GameCore::GameManager::Instance().LoadLevelData(*level);
    const size_t tiles = boards.empty() ? 0 : boards.front()->TileDatas.size();
    if (tiles <= most) continue;
    most = tiles;
    fullest = index;
  }
  return fullest + 1;
}

// Brings the game up in emptied folders and waits for its start routine, since the search and the
// jump need the loaded levels and player. Five seconds of game time then pass before anything is
// measured.
std::unique_ptr<App::ScreenPlayer> OpenFullestLevel() {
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
  Player::Ferrule::DoAction("level_jump", FindFullestLevel());
  auto player = std::make_unique<App::ScreenPlayer>(1);
  player->OpenLevel();
  FrameLoop::Instance().StepFor(5);
  // Exit handlers run in reverse order. The static player in LevelPlayer is complete only after
  // this line, so it is destroyed before End runs.
  std::atexit(App::GameStart::End);
  return player;
}

// The level is opened on the first call and then shared, so the taps of one benchmark change what
// later ones see.
App::ScreenPlayer& LevelPlayer() {
  static const auto player = OpenFullestLevel();
  return *player;
}

void LevelFrame(benchmark::State& state) {
  LevelPlayer();
  for (auto _ : state) FrameLoop::Instance().Step(Frame);
  // The tile views present after the loop, to set the time against.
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

// Choosing a tile, and the two frames in which it is pressed and let go.
void LevelTap(benchmark::State& state) {
  App::ScreenPlayer& player = LevelPlayer();
  for (auto _ : state) {
    if (!player.TapNext()) state.SkipWithError("the level is over");
    state.PauseTiming();
    // What the tap set off runs on for an untimed second, so it does not weigh on the next tap.
    FrameLoop::Instance().StepFor(1);
    state.ResumeTiming();
  }
}
// Taps use up the level, which is not dealt again, so the count is fixed instead of left to the
// library.
BENCHMARK(LevelTap)->Unit(benchmark::kMicrosecond)->Iterations(20);

}  // namespace
