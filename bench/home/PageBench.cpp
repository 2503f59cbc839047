// A frame of the home page while ten coins fly into the top bar.

#include <benchmark/benchmark.h>

#include <chrono>
#include <thread>

#include "app/start/GameStart.h"
#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/Log.h"
#include "engine/draw/Screen.h"
#include "foundation/events/EventBus.h"
#include "home/page/HomeViewDataPersistence.h"
#include "home/page/HomeViewEvents.h"
#include "layers/Layers.h"

using Engine::FrameLoop;

namespace {

constexpr double Frame = 1.0 / 60;
constexpr int FramesOfFlight = 90;

void OpenHome() {
  const auto folder = std::filesystem::temp_directory_path() / "velmora_bench_home";
  std::filesystem::remove_all(folder);
  Engine::Folders::SetPersistent(folder / "data");
  Engine::Folders::SetCache(folder / "cache");
  Engine::Log::SetPrinting(false);
  Engine::Screen::Instance().SetDrawing(false);
  Layers::Register();
  const auto start = Engine::RoutineRunner::Shared().Start(App::GameStart::Run());
  while (start.IsRunning()) {
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
    FrameLoop::Instance().Step(0.05);
  }
  FrameLoop::Instance().StepFor(5);
  std::atexit(App::GameStart::End);
}

void HomeFrame(benchmark::State& state) {
  static const bool isOpen = (OpenHome(), true);
  int frame = 0;
  for (auto _ : state) {
    if (frame++ % FramesOfFlight == 0) {
      state.PauseTiming();
      Home::HomeViewDataPersistence::SetlLevelPassRewardCoin(35);
      Foundation::EventBus::Trigger(Home::HomeViewEvents::HomeViewShowEnable);
      state.ResumeTiming();
    }
    FrameLoop::Instance().Step(isOpen ? Frame : 0);
  }
}
BENCHMARK(HomeFrame)->Unit(benchmark::kMicrosecond);

}  // namespace
