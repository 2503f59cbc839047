#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Node.h"
#include "framework/data/launch/SceneSwitch.h"

namespace App {

// Stands on the root "Main Camera" of the home scene and switches its main objects.
class HomeSceneSwitch : public Engine::Component, public Framework::SceneSwitch {
 public:
  Engine::Ref<Engine::Node> mainCamera, homeView, debug, uiRoot;

  void SetSceneEnable() override { Switch(true); }
  void SetSceneDisable() override { Switch(false); }

  static void Describe(Engine::TypeBuilder<HomeSceneSwitch>& type) {
    using T = HomeSceneSwitch;
    type.Members<&T::mainCamera, &T::homeView, &T::debug, &T::uiRoot>();
  }

 private:
  void Switch(bool isOn) {
    for (const auto& node : {mainCamera, homeView, debug, uiRoot}) {
      if (node) node->SetActive(isOn);
    }
  }
};

// The same for a level, which is only ever switched off: it goes for good.
class GameSceneSwitch : public Engine::Component, public Framework::SceneSwitch {
 public:
  Engine::Ref<Engine::Node> mainCamera, coreplayView, customPerfMonitor;

  void SetSceneDisable() override {
    for (const auto& node : {mainCamera, coreplayView, customPerfMonitor}) {
      if (node) node->SetActive(false);
    }
  }

  static void Describe(Engine::TypeBuilder<GameSceneSwitch>& type) {
    using T = GameSceneSwitch;
    type.Members<&T::mainCamera, &T::coreplayView, &T::customPerfMonitor>();
  }
};

}  // namespace App
