#pragma once

#include "ReportRecorder.h"
#include "engine/base/FrameLoop.h"
#include "events/rules/engine/ActivityManager.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/timer/GrandTickTimer.h"
#include "player/PlayerFixture.h"
#include "player/Request.h"

// A player of level 40 with the shipped tables and running events, at the begin of a cycle of the calendar.
class EventsFixture : public PlayerFixture {
 protected:
  using DateTime = Foundation::DateTime;
  using State = Player::ActivityState;
  using Type = Player::ActivityType;

  static inline const DateTime CycleStart{2026, 11, 30};

  EventsFixture() { SetTime(CycleStart); }
  ~EventsFixture() override {
    Player::ILiveEvents::SetCurrent(nullptr);
    Events::ActivityManager::Reset();
    Foundation::QVPreferences::Reset();
  }

  // A run of the program. The former one is over wherever it was.
  void StartGame() {
    Player::ILiveEvents::SetCurrent(nullptr);
    Events::ActivityManager::Reset();
    Foundation::QVPreferences::Reset();
    const bool isFirst = !std::filesystem::exists(File);
    PlayerFixture::StartGame();
    if (isFirst) Root().level.current_level = 40;
    Player::ILiveEvents::SetCurrent(&Events::ActivityManager::Instance());
    Player::Request::LaunchActivitySystems();
  }

  // From the next start on the game has the tables as they are in the folder now.
  void ReloadTables() {
    _tables.emplace(Folder / "tables");
    _tables->ReportAtOnce();
  }

  void SetTime(const DateTime& local) {
    Clock.Milliseconds = static_cast<int64_t>((local - DateTime(1970, 1, 1)).TotalMilliseconds()) - 3'600'000;
  }
  static void Tick() { Engine::FrameLoop::Instance().Step(1); }
  void GoTo(const DateTime& local) {
    SetTime(local);
    Tick();
  }
  // To the home screen at that hour of a day of the cycle, the first of which is 1.
  void GoHome(int day, double hour) {
    GoTo(CycleStart.AddDays(day - 1).AddHours(hour));
    Do("back_to_home");
  }

  // tiles: of each flower.
  static void WinLevel(int levelType = 0, int tiles = 3) {
    Player::LevelPassUpdateModel model{.LevelCount = 1, .TileCount = 90, .LevelType = levelType, .TileDictionary = {}};
    for (int flower : {1002, 1007, 1023, 1033}) model.TileDictionary.Set(flower, tiles);
    Do("level_pass_with_coin", 0, 10, model);
  }

  static State StateOf(Type type) { return Player::Request::GetInfo<Player::IInfo>(type)->GetState(); }
  template <class System>
  static System& Get(Type type) {
    return Player::Request::GetSystem<System>(type);
  }

  ReportRecorder Analytics;

 private:
  std::optional<ScriptedEntry> _tables;
};
