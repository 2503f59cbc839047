#include <algorithm>
#include <chrono>
#include <iostream>
#include <thread>

#include "app/check/JointCheck.h"
#include "app/check/SaveCheck.h"
#include "app/debug/ConfigPanelView.h"
#include "app/debug/DebugDontDestroyEntrance.h"
#include "app/dialogs/GameDialogs.h"
#include "app/start/GameStart.h"
#include "engine/asset/Catalogue.h"
#include "engine/base/Files.h"
#include "engine/base/FolderLock.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/Log.h"
#include "engine/base/SharedHeap.h"
#include "engine/device/AppEvents.h"
#include "engine/device/Notifications.h"
#include "engine/draw/Screen.h"
#include "engine/draw/Sprite.h"
#include "engine/scene/SceneLoader.h"
#include "engine/script/Script.h"
#include "engine/sound/SoundDevice.h"
#include "engine/window/Window.h"
#include "layers/Layers.h"
#include "main/AutoLevel.h"
#include "main/Options.h"
#include "player/attributes/RootAttr.h"
#include "tools/Project.h"
#include "tools/bot/batch/LevelBotBatchRunLauncher.h"
#include "tools/bot/batch/LevelBotBatchRunManager.h"
#include "tools/editor/shell/EditorScene.h"

using namespace Engine;
using Main::Options;

namespace {

std::unique_ptr<Window> OpenWindow(Vec2 size) {
  auto window = Window::Open("Velmora", size);
  if (!window) return nullptr;
  if (const auto icon = Sprite::Find("Window/icon")) window->SetIcon(*icon);
  AppEvents& app = AppEvents::Instance();
  window->CloseClicked.Add([&app, asking = window.get()] {
    app.Close();
    if (!app.IsClosed()) asking->ShowAgain();
  });
  window->FocusChanged.Add([&app](bool hasFocus) { app.SetFocus(hasFocus); });
  window->VisibilityChanged.Add([&app](bool isVisible) { app.SetVisible(isVisible); });
  return window;
}

int RunInWindow(Window& window, Script* script) {
  using Time = std::chrono::steady_clock;
  constexpr auto frame = std::chrono::duration_cast<Time::duration>(std::chrono::duration<double>(1.0 / 60));
  constexpr double longest = 0.3;  // seconds: after a standstill the game goes on from where it was
  const AppEvents& app = AppEvents::Instance();
  if (script) script->Start();
  auto last = Time::now();
  while (window.TakeEvents() && !app.IsClosed() && (!script || script->IsRunning())) {
    // Displays that wait for their own beat are a little early or late.
    std::this_thread::sleep_until(last + frame - std::chrono::milliseconds(1));
    const auto now = Time::now();
    const double passed = std::chrono::duration<double>(now - last).count();
    last = now;
    Notifications::Current().ShowDue();
    if (!app.IsVisible()) continue;
    // While a picture is still being read nobody would see how a page or popup comes in.
    FrameLoop::Instance().Step(Screen::Instance().IsDrawn() ? std::min(passed, longest) : 0);
    window.Present();
  }
  return !script || script->Failure().empty() ? 0 : 1;
}

int RunOffScreen(const Options& options, Script* script) {
  if (!script && options.IsBatch) {
    do {
      FrameLoop::Instance().Step(1.0 / 60);
    } while (Tools::LevelBotBatchRunManager::IsRunning());
    return 0;
  }
  if (!script && (options.IsEditor || options.IsGallery || options.IsConfig)) {
    throw std::runtime_error("Without a window the editor, the gallery and the configuration need a script");
  }
  if (!script) return Main::PlayLevelOffScreen(options.Pictures);
  const std::string failure = script->Play();
  std::cout << (failure.empty() ? "Done" : failure) << ". Its pictures are in "
            << std::filesystem::absolute(options.Pictures).string() << "\n";
  return failure.empty() ? 0 : 1;
}

// Until the home scene is there, or a question that somebody can answer. Steps are short and many; the display gets the
// first one and then only as many as it can show, since it may hold up each of them.
void Start(Window* window, bool hasScript, Routine gameStart) {
  using Time = std::chrono::steady_clock;
  Time::time_point nextShown;
  const RoutineHandle start = RoutineRunner::Shared().Start(std::move(gameStart), "the start");
  auto last = Time::now();
  while (start.IsRunning() && !((window || hasScript) && App::GameDialogs::IsOpen())) {
    if (window && (!window->TakeEvents() || AppEvents::Instance().IsClosed())) break;
    // By the clock: a slow disk or a server must not make the waits of the start longer.
    const auto now = Time::now();
    FrameLoop::Instance().Step(std::chrono::duration<double>(now - last).count());
    last = now;
    if (window && AppEvents::Instance().IsVisible() && now >= nextShown) {
      window->Present();
      nextShown = now + std::chrono::milliseconds(16);
    }
    std::this_thread::sleep_for(std::chrono::milliseconds(5));  // tables and saved data are read on other threads
  }
  FrameLoop::Instance().Step(0);  // the new scene lays itself out
}

int Check() {
  Log::SetPrinting(false);
  std::vector<std::string> mistakes;
  const auto add = [&](const std::vector<std::string>& found) {
    for (const std::string& mistake : found) {
      const bool isKnown = std::ranges::find(mistakes, mistake) != mistakes.end();  // two checks may come upon the same
      if (!isKnown) mistakes.push_back(mistake);
    }
  };
  if (std::filesystem::exists(VELMORA_PROJECT "/src")) add(App::JointCheck::Run(VELMORA_PROJECT));
  add(Catalogue::Check());
  add(App::SaveCheck::Run(Player::RootAttr()));
  for (const std::string& mistake : mistakes) std::cout << mistake << "\n";
  return mistakes.empty() ? 0 : 1;
}

// Whatever way the game ends: its threads must not outlive what they use.
struct Ending {
  ~Ending() {
    AppEvents::Instance().Quit();
    App::GameStart::End();
  }
};

// Null without a script.
std::unique_ptr<Script> ReadScript(const Options& options) {
  if (options.Script.empty()) return nullptr;
  const auto text = Files::ReadText(options.Script);
  if (!text) throw std::runtime_error("There is no script " + options.Script);
  return std::make_unique<Script>(*text, options.Pictures);
}

// Null off screen, and where no window can open.
std::unique_ptr<Window> OpenScreen(const Options& options) {
  const Vec2 usual = options.IsEditor ? Tools::EditorScene::Size : Window::DesignSize;
  const Vec2 size = options.Size.value_or(usual);
  auto window = options.IsOffScreen ? nullptr : OpenWindow(size);
  if (!window) {
    Screen::Instance().SetDrawing(false);
    Screen::Instance().SetPixelSize(static_cast<int>(size.X), static_cast<int>(size.Y));
    Screen::Instance().Fit();
  }
  return window;
}

void OpenFirstScene(const Options& options, Window* window, bool hasScript) {
  using App::VelmoraLaunchManagerType;
  if (options.IsGallery) {
    SceneLoader::Load("Gallery");
  } else if (options.IsBatch) {
    Start(window, hasScript, App::GameStart::RunWith(std::make_shared<Tools::LevelBotBatchRunLauncher>()));
    SceneLoader::Load(Tools::LevelBotBatchRunManager::SceneName);
  } else if (options.IsEditor) {
    Start(window, hasScript, App::GameStart::Run(VelmoraLaunchManagerType::Editor));
    if (App::GameStart::Refusal().empty()) SceneLoader::Load(Tools::EditorScene::Name);
  } else {
    Start(window, hasScript, App::GameStart::Run());
  }
}

void OpenTools(const Options& options) {
  if (options.IsConfig) RoutineRunner::Shared().Start(App::ConfigPanelView::Open(), "the configuration's panel");
  if (options.IsDebug) App::DebugDontDestroyEntrance::Open();
}

int Run(const Options& options) {
  Layers::Register();
  Tools::Project::Folder = VELMORA_PROJECT;
  if (options.IsCheck) return Check();
  FrameLoop::Instance().At(FramePhase::Draw).Add([] { Screen::Instance().Draw(); });
  const auto script = ReadScript(options);
  const auto window = OpenScreen(options);
  // What they play and use up must not count for the player of this machine.
  const bool isAutomatic = !window && !script;
  const char* const guest = options.IsBatch ? "batch" : options.IsEditor ? "editor" : isAutomatic ? "auto" : nullptr;
  if (guest) Folders::SetPersistent(Folders::Persistent() / guest);
  const FolderLock saves(Folders::Persistent());
  const Ending ending;
  if (window) SoundDevice::Instance().Open();
  if (options.Notification) Notifications::Current().OpenFrom(*options.Notification);
  if (saves.IsOurs()) {
    OpenFirstScene(options, window.get(), script != nullptr);
  } else {
    App::GameStart::Refuse("Velmora is open already.");
  }

  const std::string& refusal = App::GameStart::Refusal();
  if (refusal.empty()) OpenTools(options);
  int result = 0;
  if (window) {
    result = RunInWindow(*window, script.get());
  } else if (refusal.empty()) {
    result = RunOffScreen(options, script.get());
  }
  if (refusal.empty()) return result;
  std::cerr << refusal << "\n";
  return 1;
}

}  // namespace

int main(int count, char** words) {
  ShareHeap();
  try {
    const Options options = Options::Read({words + 1, words + count});
    if (!options.IsHelp) return Run(options);
    std::cout << Options::Help;
    return 0;
  } catch (const std::exception& error) {
    std::cerr << error.what() << "\n" << Options::Help;
    return 2;
  }
}
