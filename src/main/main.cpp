#include <algorithm>
#include <chrono>
#include <iostream>
#include <thread>

#include "engine/asset/Catalogue.h"
#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/Log.h"
#include "engine/device/AppEvents.h"
#include "engine/draw/Screen.h"
#include "engine/scene/SceneLoader.h"
#include "engine/script/Script.h"
#include "engine/sound/SoundDevice.h"
#include "engine/template/ComponentTypes.h"
#include "engine/window/Window.h"
#include "framework/FrameworkComponents.h"
#include "main/Options.h"
#include "main/ToyBoard.h"

using namespace Engine;
using Main::Options;

namespace {

// What happens when nobody can watch.
constexpr const char* Tour = R"(
  expect Title
  wait 0.6
  picture arriving.png
  wait 2
  picture board.png
  tap Top
  wait 0.15
  picture tapped.png
)";

void RunInWindow(Window& window, Script* script) {
  using Time = std::chrono::steady_clock;
  constexpr auto frame = std::chrono::duration_cast<Time::duration>(std::chrono::duration<double>(1.0 / 60));
  constexpr double longest = 0.3;  // seconds: after a standstill the game goes on from where it was
  AppEvents& app = AppEvents::Instance();
  window.FocusChanged.Add([&](bool hasFocus) { app.SetFocus(hasFocus); });
  window.VisibilityChanged.Add([&](bool isVisible) { app.SetVisible(isVisible); });

  auto last = Time::now();
  while (window.TakeEvents() && (!script || script->IsRunning())) {
    // Displays that wait for their own beat are a little early or late.
    std::this_thread::sleep_until(last + frame - std::chrono::milliseconds(1));
    const auto now = Time::now();
    const double passed = std::chrono::duration<double>(now - last).count();
    last = now;
    if (!app.IsVisible()) continue;
    FrameLoop::Instance().Step(std::min(passed, longest));
    window.Present();
  }
}

int RunOffScreen(const Options& options, Script& script) {
  if (options.Width > 0) {
    Screen::Instance().SetPixelSize(options.Width, options.Height);
    Screen::Instance().Fit();
  }
  std::cout << "Playing off screen.\n";
  const bool isSound = script.Play().empty();
  std::cout << "Its pictures are in " << std::filesystem::absolute(options.Pictures).string() << "\n";
  return isSound ? 0 : 1;
}

int CheckTemplates() {
  Log::SetPrinting(false);
  const auto mistakes = Catalogue::Check();
  for (const std::string& mistake : mistakes) std::cout << mistake << "\n";
  return mistakes.empty() ? 0 : 1;
}

int Run(const Options& options) {
  RegisterEngineComponents();
  Framework::RegisterFrameworkComponents();
  ComponentTypes::Register<Main::ToyBoard>("ToyBoard");
  ComponentTypes::Register<Main::Toy>("Toy");
  if (options.IsCheck) return CheckTemplates();
  FrameLoop::Instance().At(FramePhase::Draw).Add([] { Screen::Instance().Draw(); });

  std::string steps = Tour;
  if (!options.Script.empty()) {
    const auto text = Files::ReadText(options.Script);
    if (!text) throw std::runtime_error("There is no script " + options.Script);
    steps = *text;
  }
  Script script(steps, options.Pictures);

  const auto window = options.IsOffScreen ? nullptr : Window::Open("Velmora");
  if (!window) Screen::Instance().SetDrawing(false);
  SceneLoader::Load(options.IsGallery ? "Gallery" : "Toys");
  int result = 0;
  if (window) {
    SoundDevice::Instance().Open();
    if (!options.Script.empty()) script.Start();
    RunInWindow(*window, options.Script.empty() ? nullptr : &script);
    result = script.Failure().empty() ? 0 : 1;
  } else {
    result = RunOffScreen(options, script);
  }
  AppEvents::Instance().Quit();
  return result;
}

}  // namespace

int main(int count, char** words) {
  try {
    return Run(Options::Read({words + 1, words + count}));
  } catch (const std::exception& error) {
    std::cerr << error.what() << "\n" << Options::Help;
    return 2;
  }
}
