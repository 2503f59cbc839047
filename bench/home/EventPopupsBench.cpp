// Opening the table of ranks of the cup and the ladder of the pass, with 20 rows each.

#include <benchmark/benchmark.h>

#include "OpenHome.h"
#include "engine/base/FrameLoop.h"
#include "framework/popup/PopupManager.h"
#include "player/Ferrule.h"
#include "player/events/records/PersistHelper.h"

namespace {

using Player::ActivityType;

// Writes the record directly instead of playing up to it. The window from 2020 to 2099 holds the
// present day, and the action runs last, on the changed data.
void Join(ActivityType type) {
  constexpr int Active = 20;
  Player::Ferrule::RootAttr().level.current_level = 40;
  Player::PersistHelper::Edit<Player::ActivityRecord>(type).LoopRecord = std::make_shared<Player::ActivityLoopRecord>(
      Player::ActivityLoopRecord{64, "1|2020/01/01-00-00-00_2099/01/01-00-00-00", Active});
  Player::Ferrule::DoAction("back_to_home");
}

// Times the push and the first frame after it. Closing is untimed, so each opening starts without
// the previous popup. OpenHome must come before Join, which needs the player's data.
void Open(benchmark::State& state, ActivityType type, const char* popup) {
  OpenHome();
  Join(type);
  auto& popups = Framework::PopupManager::Instance();
  for (auto _ : state) {
    popups.Push(popup);
    Engine::FrameLoop::Instance().Step(1.0 / 60);
    state.PauseTiming();
    popups.PopAll();
    Engine::FrameLoop::Instance().Step(1.0 / 60);
    state.ResumeTiming();
  }
}
BENCHMARK_CAPTURE(Open, Cup, ActivityType::GoldenCup, "GoldenCupPopup")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Open, Pass, ActivityType::TilePass, "TilePassPopup")->Unit(benchmark::kMillisecond);

}  // namespace
