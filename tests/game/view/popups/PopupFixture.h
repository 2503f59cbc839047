/*
 * Prepares a started game in which popups can be opened, tapped and watched as frames pass. Open
 * pushes a popup and lets it settle, Play and Tap drive it by script, and IsOpen tells whether its
 * closing callback has run.
 */
#pragma once

#include "engine/base/FrameLoop.h"
#include "engine/scene/SceneLoader.h"
#include "engine/script/Script.h"
#include "engine/template/ComponentTypes.h"
#include "framework/FrameworkComponents.h"
#include "framework/popup/PopupManager.h"
#include "game/view/GameViewComponents.h"
#include "kit/KitComponents.h"
#include "kit/popups/PopupTemplatePathProvider.h"
#include "player/PlayerFixture.h"
#include "player/config/CmsLanguageRawMeta.h"
#include "remote/config/LanguageManager.h"
#include "uikit/UiKitComponents.h"

namespace GameView {

// A new player and the shipped popups, texts and templates; taps go where a finger's would.
class PopupFixture : public PlayerFixture {
 protected:
  // This runs once for each suite built on the fixture, before its first test.
  static void SetUpTestSuite() {
    Engine::RegisterEngineComponents();
    Framework::RegisterFrameworkComponents();
    UiKit::RegisterUiKitComponents();
    App::RegisterKitComponents();
    RegisterGameViewComponents();
  }

  PopupFixture() {
    StartGame();
    Remote::LanguageManager::Instance().SetCmsProvider(
        [] { return Player::ClientConfig::GetRawMetas<Player::CmsLanguageRawMeta>(); });
    Engine::SceneLoader::Register("Empty", [] {});
    Engine::SceneLoader::Load("Empty");
    Framework::PopupManager::Instance().Init(&_templates);
  }
  ~PopupFixture() override {
    Framework::PopupManager::Instance().PopAll();
    // Closing popups get time to finish while _templates and _isOpen, which the manager and the
    // callbacks refer to, still exist.
    Step(1);
    Remote::LanguageManager::Instance().SetCmsProvider(nullptr);
    Remote::LanguageManager::Instance().ClearAndResetUserData();
  }

  // Opens it and waits until it stands still.
  template <class Popup, class Param>
  void Open(const std::shared_ptr<Param>& param) {
    _isOpen = true;
    // One flag serves all popups opened here, so it is only meaningful with one of them at a time.
    Framework::PopupManager::Instance().Push<Popup>(param, [this] { _isOpen = false; });
    Step(0.5);
  }
  bool IsOpen() const { return _isOpen; }

  static void Step(double seconds) { Engine::FrameLoop::Instance().StepFor(seconds); }
  // What went wrong, or nothing. See engine/script/Script.h.
  static std::string Play(const std::string& steps) { return Engine::Script(steps).Play(); }
  // The thing may be a name, a path or two coordinates.
  static std::string Tap(const std::string& thing) { return Play("tap " + thing); }

 private:
  App::PopupTemplatePathProvider _templates;
  bool _isOpen = false;
};

}  // namespace GameView
