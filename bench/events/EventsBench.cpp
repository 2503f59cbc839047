// What the live events cost the game while all of them run.

#include <benchmark/benchmark.h>

#include <algorithm>
#include <filesystem>
#include <future>

#include "engine/base/Clock.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "events/rules/engine/ActivityInfoConfig.h"
#include "events/rules/engine/ActivityManager.h"
#include "events/rules/engine/ActivityRankingBotController.h"
#include "foundation/timer/GrandTickTimer.h"
#include "player/IReporter.h"
#include "player/Request.h"
#include "player/config/RawMetaMapperHelper.h"
#include "player/events/records/FlowerFestivalRecord.h"
#include "player/events/records/PersistHelper.h"
#include "player/events/records/WaterRaceRecord.h"
#include "remote/ScriptedSubmodules.h"

using Events::ActivityManager;
using Foundation::DateTime;
using Player::ActivityType;
using Player::Ferrule;
using Player::PersistHelper;

namespace {

// Start makes this the game's clock, so the events see a chosen date instead of the machine's.
// WonLevel moves it on, and it stays there for whatever runs afterwards in the process.
Engine::SetClock Clock(1'796'000'000'000);  // 30 November 2026

// Drops what the game reports about assets, so no reporting cost enters the times.
struct Reporter : Player::IReporter {
  void asset_get(int, const std::string&, int, int, const std::string&) override {}
  void asset_use(int, const std::string&, int, const std::string&) override {}
};

void LoadTables(const std::filesystem::path& folder) {
  // The tables are copied because the loop below may add files, which must not land in the source
  // folder.
  std::filesystem::copy(VELMORA_TABLES_FOLDER, folder / "tables");
  static ScriptedEntry entry(folder / "tables");
  entry.ReportAtOnce();
  const auto config = Player::RawMetaMapperHelper::GetConfigTables();
  const auto texts = Player::RawMetaMapperHelper::GetCmsTables();
  for (const auto& tables : {config, texts}) {
    for (const auto& [table, type] : tables) {
      const auto path = folder / "tables" / (table + ".csv");
      // A listed table without a file gets a stand-alone one with a single word and empty lines,
      // so that a file exists for each name before Initialize runs.
      if (!std::filesystem::exists(path)) Engine::Files::WriteSafely(path, "none\n\n\n");
    }
  }
  Remote::QVAuspex::Instance().Initialize(config, texts, nullptr, nullptr);
}

// A player who has joined every event, in windows that never end.
void JoinAll() {
  const std::string window = "1|2026/01/01-00-00-00_2099/01/01-00-00-00";
  for (auto& [type, record] : Ferrule::RootAttr().activity.activity_records.Edit()) {
    // Each event gets a loop record of its own, so a change to one does not show in another.
    record->LoopRecord = std::make_shared<Player::ActivityLoopRecord>(Player::ActivityLoopRecord{64, window, 20});
  }
  PersistHelper::Edit<Player::FlowerFestivalRecord>(ActivityType::FlowerFestival).StateTimeRecord = {
      DateTime(2026, 1, 1), DateTime(2099, 1, 1)};
}

// Prepares the process once, in a fresh folder. The folders, clock, reporter and tables are set
// before the player's data is loaded, and the manager is initialised before the records are
// joined. TryUpdateInfo comes last, so that it sees the joined records.
void Start() {
  const auto folder = std::filesystem::temp_directory_path() / "velmora_bench_events";
  std::filesystem::remove_all(folder);
  std::filesystem::create_directories(folder);
  Engine::Folders::SetPersistent(folder / "data");
  Engine::Clock::SetCurrent(&Clock);
  Engine::Log::SetPrinting(false);
  static Reporter reporter;
  Player::IReporter::SetCurrent(&reporter);
  LoadTables(folder);
  std::promise<void> saved;
  Ferrule::Init(Ferrule::GetConfig(folder / "player"), [&] { saved.set_value(); });
  // Init reports its end through the callback, which holds a reference to the local promise.
  // Waiting keeps the promise alive until then and keeps RootAttr from being used too early.
  saved.get_future().wait();
  Ferrule::RootAttr().level.current_level = 40;
  Player::ILiveEvents::SetCurrent(&ActivityManager::Instance());
  ActivityManager::Instance().Init();
  JoinAll();
  ActivityManager::Instance().TryUpdateInfo();
}

// The comma expression runs Start when the first benchmark asks, whichever that is, and later
// calls skip it. So each benchmark also works when it is chosen alone.
ActivityManager& Running() {
  static const bool isStarted = (Start(), true);
  benchmark::DoNotOptimize(isStarted);
  return ActivityManager::Instance();
}

void Tick(benchmark::State& state) {
  Running();
  for (auto _ : state) ActivityManager::Instance().Tick(DateTime::Now());
  // Counted after the loop, to show how many active events the measured time covers.
  state.counters["running"] =
      static_cast<double>(std::ranges::count_if(Events::ActivityInfoConfig::GetActivities(), [](const auto& activity) {
        const auto* info = Player::Request::GetInfo<Player::IInfo>(activity.Type);  // none without a row
        return info && info->GetState() == Player::ActivityState::Active;
      }));
}
BENCHMARK(Tick)->Unit(benchmark::kMicrosecond);

void WonLevel(benchmark::State& state) {
  Player::LevelPassUpdateModel model{.LevelCount = 1, .TileCount = 1, .LevelType = 0, .TileDictionary = {{1002, 3}}};
  ActivityManager& events = Running();
  for (auto _ : state) {
    // Two minutes pass for each won level, so 720 iterations make a day.
    Clock.Milliseconds += 120'000;
    // The action of the won level first keeps the records, to be able to undo their changes.
    Framework::ProtoWriter kept;
    Ferrule::RootAttr().activity.activity_records.Put(kept);
    events.TryJoinActivities();
    events.UpdateByLevelPass(model);
    events.TryUpdateInfo();
  }
}
BENCHMARK(WonLevel)->Unit(benchmark::kMicrosecond);

// The first update, on 1 December, stays outside the timing. The assignment in the argument then
// carries the date forward, so every update has two new days to cover.
void RaceAfterTwoDays(benchmark::State& state) {
  Running();
  Events::ActivityRankingBotController bots(ActivityType::WaterRace, 1);
  DateTime time(2026, 12, 1);
  bots.UpdateBotInfos(time, {});
  for (auto _ : state) bots.UpdateBotInfos(time = time.AddDays(2), {});
}
// The fixed count bounds the dates: 1000 steps of two days end in May 2032.
BENCHMARK(RaceAfterTwoDays)->Unit(benchmark::kMicrosecond)->Iterations(1000);

}  // namespace
