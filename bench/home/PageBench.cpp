// A frame of the home page while ten coins fly into the top bar.

#include <benchmark/benchmark.h>

#include "OpenHome.h"
#include "engine/base/FrameLoop.h"
#include "foundation/events/EventBus.h"
#include "home/page/HomeViewDataPersistence.h"
#include "home/page/HomeViewEvents.h"

using Engine::FrameLoop;

namespace {

constexpr double Frame = 1.0 / 60;
constexpr int FramesOfFlight = 90;

void HomeFrame(benchmark::State& state) {
  OpenHome();
  int frame = 0;
  for (auto _ : state) {
    if (frame++ % FramesOfFlight == 0) {
      state.PauseTiming();
      Home::HomeViewDataPersistence::SetlLevelPassRewardCoin(35);
      Foundation::EventBus::Trigger(Home::HomeViewEvents::HomeViewShowEnable);
      state.ResumeTiming();
    }
    FrameLoop::Instance().Step(Frame);
  }
}
BENCHMARK(HomeFrame)->Unit(benchmark::kMicrosecond);

}  // namespace
