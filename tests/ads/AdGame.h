/*
 * Runs one whole game for all suites built on this fixture and drives it by a settable clock,
 * scripts and the names of things on the screen. SetUpTestSuite starts the game the first time and
 * leaves it running; the destructor takes the game out of its level, so that the next test does
 * not begin inside it. A local server puts each request into _requests under _lock, and Told reads
 * them back by path.
 */
#pragma once

#include <gmock/gmock.h>

#include <mutex>

#include "app/play/PlayFixture.h"
#include "engine/base/Clock.h"
#include "engine/device/DeviceProfile.h"
#include "engine/script/Script.h"
#include "engine/script/Things.h"
#include "framework/popup/PopupManager.h"
#include "game/core/level/LevelManager.h"
#include "kit/features/IAdverts.h"
#include "kit/scenes/SceneActions.h"
#include "standin/StandInServer.h"
#include "support/PackageCopy.h"

// The whole game with its servers, for a player who has played for twenty minutes and has won more than two levels
// today.
class AdGame : public PlayTest {
 protected:
  static void SetUpTestSuite() {
    // The hook runs again for each derived suite, and those share the game that is already there.
    if (_game) return;
    Engine::DeviceProfile device;
    device.Network = Engine::NetworkKind::LocalNetwork;
    Engine::DeviceProfile::SetCurrent(device);
    Engine::Clock::SetCurrent(&Clock);
    _game = new TestSupport::WholeGame;
    // The package lies in the game's own folder, so the game is made first, but started only after
    // the package is set.
    const std::string package = _game->Folder / "package";
    TestSupport::MakePackage(package, Settings());
    Engine::Folders::SetPackage(package);
    _game->Start();
    // Moves the time alone, without stepping frames; Run does both.
    Clock.Milliseconds += 20 * 60'000;
    Run(8);  // the first adverts load
    // Exit handlers run in reverse order. The static server in Settings was finished earlier, so
    // it is destroyed after the game that has its addresses.
    std::atexit([] { delete _game; });
  }
  // Empty on purpose of the sharing: the game must outlive the suite.
  static void TearDownTestSuite() {}

  ~AdGame() override {
    LeaveLevel();
    EXPECT_FALSE(IsThere("Banner/Picture"));
  }

  static void Run(double seconds) {
    // The clock jumps over the whole stretch first, then the frames are stepped: Run(0.5) adds 500
    // milliseconds.
    Clock.Milliseconds += static_cast<int64_t>(seconds * 1000);
    FrameLoop::Instance().StepFor(seconds);
  }
  static std::string Play(const std::string& script) { return Engine::Script(script).Play(); }
  static bool IsThere(const char* name) { return Engine::Things::Find(name) != nullptr; }

  static bool IsWithinReach(const char* name) {
    const Engine::Node* thing = Engine::Things::Find(name);
    return thing && Engine::Things::Obstacle(*thing, Engine::Things::Middle(*thing)).empty();
  }

  void OpenLevel(int number) {
    BeAt(number);
    App::SceneActions::GotoGameScene(*GameCore::LevelManager::Instance().GetCurrentLevelId());
    _player.AwaitBoard();
    Run(1);
  }

  // Without an end, and without what the home page offers by itself.
  static void LeaveLevel() {
    if (App::ScreenPlayer::Level()) App::SceneActions::BackToHomeScene();
    // Makes at least one round, even if "Play" is already within reach, and gives up after nine,
    // so a stuck popup cannot hang the run.
    for (int offers = 0; offers < 9 && (offers == 0 || !IsWithinReach("Play")); ++offers) {
      Run(6);
      Framework::PopupManager::Instance().PopAll();
      Run(1);
    }
  }

  // What the servers have been told, by path: requests of one object each.
  static std::vector<Engine::Value> Told(const std::string& path) {
    // The server's handler takes the same lock to add a request, so the list cannot change during
    // this copying.
    const std::lock_guard guard(_lock);
    std::vector<Engine::Value> contents;
    for (const auto& request : _requests) {
      if (request["path"].AsText() == path) contents.push_back(request["content"]);
    }
    return contents;
  }

  static inline Engine::SetClock Clock{1'800'000'000'000};

 private:
  static Engine::Value Settings() {
    static TestSupport::StandInServer server({"", Secret, Secret, "", 0, Secret}, [](const Engine::Value& request) {
      const std::lock_guard guard(_lock);
      _requests.push_back(request);
    });
    return Engine::Value::Object{{"EsUrl", server.Address("/es")},
                                 {"EsSecret", Secret},
                                 {"ABSendActionUrl", server.Address("/ab/action")},
                                 {"ABSecret", Secret},
                                 {"AdEventUrl", server.Address()},
                                 {"AdEventKey", Secret},
                                 {"StoreKey", std::string(32, 'k')},
                                 {"StoreIv", std::string(16, 'i')}};
  }

  static constexpr const char* Secret = "sixteen letters!";
  static inline std::mutex _lock;
  static inline std::vector<Engine::Value> _requests;
  static inline TestSupport::WholeGame* _game = nullptr;
  App::ScreenPlayer _player{1};
};
