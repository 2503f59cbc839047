// From `main` until a second after the home page has appeared, in a window and with sounds that nobody hears. Each
// start is a process of its own. Needs a desktop. --benchmark_repetitions=5 tells how much the figures differ.
//
// home_ms: until the home page is shown
// longest_ms: the longest frame, by the clock
// longest_own_ms: the longest one without what the graphics driver took: what stays on machines with a graphics card

#include <benchmark/benchmark.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <thread>

#include "DriverTime.h"
#include "app/start/GameStart.h"
#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/Log.h"
#include "engine/base/SharedHeap.h"
#include "engine/draw/Screen.h"
#include "engine/scene/SceneLoader.h"
#include "engine/sound/SoundDevice.h"
#include "engine/window/Window.h"
#include "kit/scenes/SceneActions.h"
#include "layers/Layers.h"

namespace {

using Time = std::chrono::steady_clock;
using namespace Engine;

struct Figures {
  double Home = 0;
  double Longest = 0;
  double LongestOwn = 0;
};

double Since(Time::time_point begin) { return std::chrono::duration<double, std::milli>(Time::now() - begin).count(); }

std::filesystem::path Folder() { return std::filesystem::temp_directory_path() / "velmora_bench_start"; }

Figures StartGame() {
  const auto begin = Time::now();
  ShareHeap();
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  setenv("LC_ALL", "en_US", 1);  // elsewhere the game may wait for the player's consent
  Folders::SetPersistent(Folder() / "data");
  Folders::SetCache(Folder() / "cache");
  Log::SetPrinting(false);
  Layers::Register();
  FrameLoop::Instance().At(FramePhase::Draw).Add([] { Screen::Instance().Draw(); });
  const auto window = Window::Open("Velmora");
  if (!window) return {};
  SoundDevice::Instance().Open();

  Figures figures;
  const auto measure = [&figures](auto work) {
    const auto frame = Time::now();
    const double driver = DriverTime();
    work();
    const double all = Since(frame);
    figures.Longest = std::max(figures.Longest, all);
    figures.LongestOwn = std::max(figures.LongestOwn, all - (DriverTime() - driver));
  };
  measure([] { RoutineRunner::Shared().Start(App::GameStart::Run()); });
  auto last = Time::now();
  while (figures.Home == 0 || Since(begin) < figures.Home + 1000) {
    measure([&] {
      window->TakeEvents();
      const double passed = Since(std::exchange(last, Time::now())) / 1000;
      const bool isHeld = SceneLoader::Find(App::SceneActions::HomeSceneName) && !Screen::Instance().IsDrawn();
      FrameLoop::Instance().Step(isHeld ? 0 : passed);  // as the game does it
      window->Present();
    });
    const bool isHome = SceneLoader::Find(App::SceneActions::HomeSceneName) && Screen::Instance().IsDrawn();
    if (isHome && figures.Home == 0) figures.Home = Since(begin);
    std::this_thread::sleep_for(std::chrono::milliseconds(5));
  }
  App::GameStart::End();
  return figures;
}

// All 0 without a desktop.
Figures StartInProcess() {
  int ends[2];
  if (pipe(ends) != 0) return {};
  const pid_t child = fork();
  if (child == 0) {
    const Figures figures = StartGame();
    const bool isTold = write(ends[1], &figures, sizeof figures) == sizeof figures;
    std::_Exit(isTold ? 0 : 1);
  }
  close(ends[1]);
  Figures figures;
  if (read(ends[0], &figures, sizeof figures) != sizeof figures) figures = {};
  close(ends[0]);
  waitpid(child, nullptr, 0);
  return figures;
}

void Start(benchmark::State& state, bool isFirst) {
  if (!isFirst) StartInProcess();
  for (auto _ : state) {
    if (isFirst) std::filesystem::remove_all(Folder());
    const Figures figures = StartInProcess();
    if (figures.Home == 0) state.SkipWithError("no window can be opened");
    state.SetIterationTime(figures.Home / 1000);
    state.counters["home_ms"] = figures.Home;
    state.counters["longest_ms"] = figures.Longest;
    state.counters["longest_own_ms"] = figures.LongestOwn;
  }
}
BENCHMARK_CAPTURE(Start, First, true)->UseManualTime()->Iterations(1);
BENCHMARK_CAPTURE(Start, Later, false)->UseManualTime()->Iterations(1);

}  // namespace
