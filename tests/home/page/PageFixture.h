/*
 * Runs the whole game once for a suite and gives its tests short ways to script taps, read texts
 * and change the player's data. The disk is reported as nearly full before the game starts, so
 * that the first showing of the page can warn of it. Each test hangs its own survey counter into
 * the page, and the destructor takes it out again and brings the page back to rest.
 */
#pragma once

#include <gtest/gtest.h>

#include "engine/device/DiskSpace.h"
#include "engine/script/Script.h"
#include "engine/script/Things.h"
#include "foundation/events/EventBus.h"
#include "framework/popup/FullScreenClickMask.h"
#include "framework/popup/PopupManager.h"
#include "home/page/HomeView.h"
#include "home/page/HomeViewDataPersistence.h"
#include "kit/features/IEventFeatures.h"
#include "kit/features/IStoryFeatures.h"
#include "player/Ferrule.h"
#include "support/WholeGame.h"

using Engine::FrameLoop;
using Home::HomeView;
using Home::HomeViewDataPersistence;
using Player::Ferrule;

// Hears when the page has shown everything up to its last steps.
struct LastStep : App::IEventFeatures {
  // Finishing at once lets the page go on, so the count tells how often it got to its last steps.
  void TryToShowUserSurvey(Engine::Action finished) override {
    ++Asked;
    finished();
  }
  int Asked = 0;
};

struct FullDisk : Engine::DiskSpace {
  int Free() override { return 150; }
};

// The home page of the whole game, without a window.
class PageTest : public testing::Test {
 protected:
  static void SetUpTestSuite() {
    // Static, because the pointer to it is kept after this function has returned.
    static FullDisk disk;
    Engine::DiskSpace::SetCurrent(&disk);
    _game = std::make_unique<TestSupport::WholeGame>();
    _game->Start();
    FrameLoop::Instance().StepFor(1);
    // Has to be noted before the popups are closed, since the warning goes with them.
    HasWarnedOfFullDisk = HasWarning();
    Framework::PopupManager::Instance().PopAll();
    FrameLoop::Instance().StepFor(1);
  }
  static void TearDownTestSuite() { _game.reset(); }

  PageTest() { App::IEventFeatures::SetCurrent(&Survey); }
  ~PageTest() override {
    // The features go first: the test's own objects are already gone or about to go, and the page
    // runs on for three more seconds below.
    App::IEventFeatures::SetCurrent(nullptr);
    App::IStoryFeatures::SetCurrent(nullptr);
    Framework::PopupManager::Instance().PopAll();
    Show();  // the usual background comes back
    FrameLoop::Instance().StepFor(3);
    EXPECT_FALSE(IsBlocked());
  }

  static bool HasWarning() { return Engine::Things::Find("NotEnoughSpacePopup") != nullptr; }
  static inline bool HasWarnedOfFullDisk = false;  // when the page was shown for the first time

  // As if the player came back.
  static void Show() { Foundation::EventBus::Trigger(HomeView::HomeViewShowEnable); }
  static bool IsBlocked() { return Framework::FullScreenClickMask::Instance()->IsShown(); }
  static std::string Play(const std::string& script) { return Engine::Script(script).Play(); }
  // The node has to exist, as the result of the search is used without a check.
  static std::string TextOf(const char* name) { return Engine::Things::TextOf(*Engine::Things::Find(name)); }
  static Player::RootAttr& Player() { return Ferrule::RootAttr(); }

  LastStep Survey;

 private:
  static inline std::unique_ptr<TestSupport::WholeGame> _game;
};
