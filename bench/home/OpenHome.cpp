/*
 * Starts the game once in a process, in emptied temporary folders and without drawing, and steps
 * frames until the start routine has ended and five more seconds of game time are over. Later
 * calls return at once and find the game as the previous benchmark left it.
 */
#include "OpenHome.h"

#include <chrono>
#include <thread>

#include "app/start/GameStart.h"
#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/Log.h"
#include "engine/draw/Screen.h"
#include "layers/Layers.h"

using Engine::FrameLoop;

void OpenHome() {
  static bool isOpen = false;
  if (std::exchange(isOpen, true)) return;
  const auto folder = std::filesystem::temp_directory_path() / "velmora_bench_home";
  std::filesystem::remove_all(folder);
  Engine::Folders::SetPersistent(folder / "data");
  Engine::Folders::SetCache(folder / "cache");
  Engine::Log::SetPrinting(false);
  Engine::Screen::Instance().SetDrawing(false);
  Layers::Register();
  const auto start = Engine::RoutineRunner::Shared().Start(App::GameStart::Run());
  while (start.IsRunning()) {
    // The short sleep gives other threads real time to work between the steps.
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
    FrameLoop::Instance().Step(0.05);
  }
  FrameLoop::Instance().StepFor(5);
  std::atexit(App::GameStart::End);
}
