#pragma once

#include <gmock/gmock.h>

#include "engine/base/Clock.h"
#include "engine/script/Script.h"
#include "engine/script/Things.h"
#include "events/entrance/ActivityEntranceView.h"
#include "foundation/events/EventBus.h"
#include "foundation/timer/GrandTickTimer.h"
#include "framework/popup/FullScreenClickMask.h"
#include "framework/popup/PopupManager.h"
#include "home/page/HomeView.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/events/ISystemUpdate.h"
#include "player/events/records/PersistHelper.h"
#include "support/WholeGame.h"

// The home page of the whole game at a set time, for a player of level 40 who has bought something, the end of the
// adverts included. Each test has a cycle of the events' calendar of its own, and begins on its first day without
// having joined anything.
class EventScreensTest : public testing::Test {
 protected:
  using DateTime = Foundation::DateTime;
  using State = Player::ActivityState;
  using Type = Player::ActivityType;

  static void SetUpTestSuite() {
    if (_game) return;
    GoTo(1, 0);
    Engine::Clock::SetCurrent(&Clock);
    _game = new TestSupport::WholeGame;  // for all suites of the program
    _game->Start();
    std::atexit([] { delete _game; });
  }

  EventScreensTest() {
    for (const Type type :
         {Type::TilePass, Type::BountyTreasure, Type::GoldenCup, Type::FlowerFestival, Type::WaterRace}) {
      Get<Player::ISystemUpdate>(type).ClearAllInfo();
    }
    Player::PersistHelper::Edit<Player::ActivityRecord>(Type::WeekendDeal).Clear();
    _cycleStart = _cycleStart.AddDays(28);
    GoTo(1, 0);
    Root().level.current_level = 40;
    SetHasBought(true);
    ComeHome();
    SeeWhatOpens();
  }
  ~EventScreensTest() override {
    Framework::PopupManager::Instance().PopAll();
    Run(3);
    EXPECT_FALSE(IsBlocked());
  }

  // day: of the cycle, from 1.
  static void GoTo(int day, double hour) {
    const DateTime local = _cycleStart.AddDays(day - 1).AddHours(hour);
    Clock.Milliseconds = static_cast<int64_t>((local - DateTime(1970, 1, 1)).TotalMilliseconds());
  }
  static void Run(double seconds) { Engine::FrameLoop::Instance().StepFor(seconds); }

  // As if from a level: the events are told, then the page shows what is new.
  static void ComeHome() {
    auto* page = Engine::Things::Find("HomeView");
    page->SetActive(false);
    page->SetActive(true);
  }
  // What opens by itself once in the window of an event.
  static void SeeWhatOpens() {
    for (int popup = 0; popup < 5; ++popup) {
      Run(1);
      Framework::PopupManager::Instance().PopAll();
    }
  }
  static void WinLevels(int count) {
    Player::LevelPassUpdateModel model{.LevelCount = 1, .TileCount = 90, .LevelType = 0, .TileDictionary = {}};
    for (int flower : {1002, 1007, 1023, 1033}) model.TileDictionary.Set(flower, 3);
    for (int i = 0; i < count; ++i) Do("level_pass_with_coin", 0, 10, model);
    Root().area.reward_claimed_state = Player::AreaRewardClaimState::Nothing;
  }

  // Newcomers are offered bundles, and the end of the adverts, by popups that come by themselves.
  static void SetHasBought(bool hasBought) {
    auto& iap = Root().iap;
    iap.remove_ad_iap_purchased = hasBought;
    auto& times = iap.products_buy_times.Edit();
    times.Clear();
    if (hasBought) times["coins_1"].push_back("2026-11-30 00:00:00");
  }

  static State StateOf(Type type) { return Player::Request::GetInfo<Player::IInfo>(type)->GetState(); }
  template <class System>
  static System& Get(Type type) {
    return Player::Request::GetSystem<System>(type);
  }
  template <class... Arguments>
  static bool Do(const std::string& action, Arguments... arguments) {
    return Player::Ferrule::DoAction(action, arguments...);
  }
  static Player::RootAttr& Root() { return Player::Ferrule::RootAttr(); }

  static bool IsBlocked() { return Framework::FullScreenClickMask::Instance()->IsShown(); }
  static bool IsThere(const char* name) { return Engine::Things::Find(name) != nullptr; }
  static std::string TextOf(const char* name) { return Engine::Things::TextOf(*Engine::Things::Find(name)); }
  static std::string Play(const std::string& script) { return Engine::Script(script).Play(); }

  static inline Engine::SetClock Clock{0};

 private:
  static inline DateTime _cycleStart{2026, 11, 30};
  static inline TestSupport::WholeGame* _game = nullptr;
};
