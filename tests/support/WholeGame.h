#pragma once

#include <chrono>
#include <thread>

#include "app/start/GameStart.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/Log.h"
#include "engine/draw/Screen.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/timer/GrandTickTimer.h"
#include "layers/Layers.h"
#include "support/Folders.h"
#include "support/TestFolder.h"

namespace TestSupport {

// The game with all its layers inside the test's process, without a window. Once in a process, as for a player.
class WholeGame {
 public:
  WholeGame() {
    Engine::Folders::SetPackage(TestSupport::BuildFolder() + "/package");
    Engine::Folders::SetPersistent(Folder / "data");
    Engine::Folders::SetCache(Folder / "cache");
    // The story's first invitation would lie over the home page.
    Foundation::QVPreferences::SetInt("MainStorySceneGuidePopup_HasShow_ColdStart", 1);
    Engine::Log::SetPrinting(false);
    Engine::Screen::Instance().SetDrawing(false);
    Layers::Register();
  }
  ~WholeGame() { App::GameStart::End(); }

  // Until the home scene is there. Loading takes more or fewer frames, so it ends halfway between two ticks: what the
  // ticks bring would else come before or after what a test does.
  void Start() {
    const auto start = Engine::RoutineRunner::Shared().Start(App::GameStart::Run());
    while (start.IsRunning()) {
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
      Engine::FrameLoop::Instance().Step(0.05);
    }
    bool hasTicked = false;
    const Foundation::GrandTickTimer::TickCallback note = [&](Foundation::DateTime) { hasTicked = true; };
    Foundation::GrandTickTimer::Instance().AddCallback(Foundation::TimerCallbackType::Data, note);
    while (!hasTicked) Engine::FrameLoop::Instance().Step(0.05);
    Foundation::GrandTickTimer::Instance().RemoveCallback(Foundation::TimerCallbackType::Data, note);
    Engine::FrameLoop::Instance().StepFor(0.5);
  }

  TestFolder Folder;
};

}  // namespace TestSupport
