#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Node.h"
#include "framework/data/launch/SceneSwitch.h"

namespace Tools {

// Stands on the root "Main Camera" of the editor's scene: it rests while a level is played on top of it.
class VelmoraEditorSceneSwitch : public Engine::Component, public Framework::SceneSwitch {
 public:
  void SetSceneEnable() override { Switch(true); }
  void SetSceneDisable() override { Switch(false); }

  static void Describe(Engine::TypeBuilder<VelmoraEditorSceneSwitch>& type) {
    type.Members<&VelmoraEditorSceneSwitch::_mainCamera, &VelmoraEditorSceneSwitch::_velmoraEditor>();
  }

 private:
  void Switch(bool isOn) {
    for (const auto& node : {_mainCamera, _velmoraEditor}) {
      if (node) node->SetActive(isOn);
    }
  }

  Engine::Ref<Engine::Node> _mainCamera;
  Engine::Ref<Engine::Node> _velmoraEditor;
};

}  // namespace Tools
