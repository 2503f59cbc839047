// Opening the table of ranks of the cup, with its 20 rows.

#include <benchmark/benchmark.h>

#include "OpenHome.h"
#include "engine/base/FrameLoop.h"
#include "framework/popup/PopupManager.h"
#include "player/Ferrule.h"
#include "player/events/records/PersistHelper.h"

namespace {

using Player::ActivityType;

void JoinCup() {
  constexpr int Active = 20;
  Player::Ferrule::RootAttr().level.current_level = 40;
  Player::PersistHelper::Edit<Player::ActivityRecord>(ActivityType::GoldenCup).LoopRecord =
      std::make_shared<Player::ActivityLoopRecord>(
          Player::ActivityLoopRecord{64, "1|2020/01/01-00-00-00_2099/01/01-00-00-00", Active});
  Player::Ferrule::DoAction("back_to_home");
}

void OpenCup(benchmark::State& state) {
  OpenHome();
  JoinCup();
  auto& popups = Framework::PopupManager::Instance();
  for (auto _ : state) {
    popups.Push("GoldenCupPopup");
    Engine::FrameLoop::Instance().Step(1.0 / 60);
    state.PauseTiming();
    popups.PopAll();
    Engine::FrameLoop::Instance().Step(1.0 / 60);
    state.ResumeTiming();
  }
}
BENCHMARK(OpenCup)->Unit(benchmark::kMillisecond);

}  // namespace
