#pragma once

#include <chrono>
#include <thread>

#include "app/start/GameStart.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/Log.h"
#include "engine/draw/Screen.h"
#include "foundation/settings/QVPreferences.h"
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

  // Until the home scene is there.
  void Start() {
    const auto start = Engine::RoutineRunner::Shared().Start(App::GameStart::Run());
    while (start.IsRunning()) {
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
      Engine::FrameLoop::Instance().Step(0.05);
    }
  }

  TestFolder Folder;
};

}  // namespace TestSupport
