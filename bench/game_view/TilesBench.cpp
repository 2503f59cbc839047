/*
 * Times the views of a board's tiles at rest, in flight, while being drawn and while being dealt.
 * A BoardOf150Tiles starts a game in the core and makes one view for each of its tiles; Appear
 * later finds these views through GamePlayerViewHelper. Animations move on only when a benchmark
 * steps the frame loop.
 */
#include <benchmark/benchmark.h>

#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"
#include "engine/template/ComponentTypes.h"
#include "framework/FrameworkComponents.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/board/LevelSaveData.h"
#include "game/view/GameViewComponents.h"
#include "game/view/api/GameViewService.h"
#include "game/view/layout/LayoutHelper.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileViewHelper.h"
#include "kit/assets/LoadAssetsManager.h"

using namespace GameView;

namespace {

constexpr double FrameTime = 1.0 / 60;

// 150 tiles in layers of 6 x 5, on the screen.
class BoardOf150Tiles {
 public:
  BoardOf150Tiles() {
    // Registering and loading happen once in a process, although DealingTheBoard constructs many
    // boards.
    static const bool isReady = [] {
      Engine::Folders::SetPackage(VELMORA_PACKAGE_FOLDER);
      Engine::RegisterEngineComponents();
      Framework::RegisterFrameworkComponents();
      RegisterGameViewComponents();
      App::LoadAssetsManager::Instance().Init({});
      Engine::Screen::Instance().Fit();
      return true;
    }();
    benchmark::DoNotOptimize(isReady);
    GameCore::LevelSaveData file;
    file.LevelWidth = 17;
    file.LevelHeight = 19;
    for (int i = 0; i < 150; ++i) {
      const int layer = i / 30;
      // Twelve pictures take turns: tile 31 lies at (3, 1) in layer 1 with picture 1001 + 7 =
      // 1008.
      file.LevelData.push_back({i % 6 * 2 + layer % 2, i % 30 / 6 * 2 + layer % 2, layer, 1001 + i % 12, -1});
    }
    std::vector<std::unique_ptr<GameCore::LevelPlayData>> boards;
    boards.push_back(GameCore::LevelPlayData(file).Clone());
    // Must come before the move below, which leaves nothing to read in boards. The board object
    // itself stays in place when its owner moves, so these pointers still name its tiles.
    _tiles = boards.front()->TileDatas;
    GameCore::GameManager::Instance().InitGame({}, std::move(boards));
    LayoutHelper::InitWithCorePlaySize(10.36f, 14);
    _board = Engine::Node::Create("Board");
    for (auto* tile : _tiles) TileViewHelper::CreateTileView(*tile, _board, {});
  }
  ~BoardOf150Tiles() {
    // The helper lets go of the views first, so it is not left with views whose nodes are gone.
    GamePlayerViewHelper::ClearTileViews();
    _board->DestroyNow();
  }

  void Appear() {
    for (auto* tile : _tiles) {
      TileViewHelper::PlayTileViewAppearAnimation(*GamePlayerViewHelper::GetTileView(*tile), false, true, {});
    }
  }

 private:
  // As a member it exists before the constructor's body runs and outlives the destructor's body,
  // so it is there for the whole life of the views.
  GameViewService _level;
  GameCore::TileList _tiles;
  Engine::Node* _board;
};

void FrameAtRest(benchmark::State& state) {
  BoardOf150Tiles board;
  board.Appear();
  // A second passes untimed, so the start of the appearing is not measured.
  Engine::FrameLoop::Instance().StepFor(1);
  for (auto _ : state) Engine::FrameLoop::Instance().Step(FrameTime);
}
BENCHMARK(FrameAtRest)->Unit(benchmark::kMicrosecond);

void FrameWithAllTilesFlying(benchmark::State& state) {
  BoardOf150Tiles board;
  for (auto _ : state) {
    state.PauseTiming();
    // Starting the animations and their first frame are left out. The ten timed frames cover a
    // sixth of a second, and the result is for all ten together.
    board.Appear();
    Engine::FrameLoop::Instance().Step(FrameTime);
    state.ResumeTiming();
    for (int i = 0; i < 10; ++i) Engine::FrameLoop::Instance().Step(FrameTime);
  }
  state.SetLabel("ten frames");
}
BENCHMARK(FrameWithAllTilesFlying)->Unit(benchmark::kMicrosecond);

// The quads and calls of a frame, without sending them.
void PreparingThePicture(benchmark::State& state) {
  BoardOf150Tiles board;
  board.Appear();
  Engine::FrameLoop::Instance().StepFor(1);
  auto& screen = Engine::Screen::Instance();
  for (auto _ : state) screen.Draw();
  state.counters["calls"] = screen.CallCount();
}
BENCHMARK(PreparingThePicture)->Unit(benchmark::kMicrosecond);

void DealingTheBoard(benchmark::State& state) {
  // The board dies at the end of each pass, so taking it down is timed as well.
  for (auto _ : state) BoardOf150Tiles board;
}
BENCHMARK(DealingTheBoard)->Unit(benchmark::kMillisecond);

}  // namespace
