// Opening the shop: choosing its products and making their cells.

#include <benchmark/benchmark.h>

#include "OpenHome.h"
#include "engine/base/FrameLoop.h"
#include "framework/popup/PopupManager.h"
#include "home/store/shop/IAPShop.h"

namespace {

void OpenShop(benchmark::State& state) {
  OpenHome();
  for (auto _ : state) {
    Home::IAPShop::Open("bench");
    state.PauseTiming();
    Framework::PopupManager::Instance().PopAll();
    Engine::FrameLoop::Instance().StepFor(0.5);
    state.ResumeTiming();
  }
}
BENCHMARK(OpenShop)->Unit(benchmark::kMillisecond);

}  // namespace
