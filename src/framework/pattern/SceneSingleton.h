#pragma once

#include "engine/scene/Node.h"
#include "engine/scene/SceneLoader.h"
#include "foundation/pattern/MonoSingleton.h"

// Managers that are components live on a node of their own that stays through all scenes.
template <>
struct Foundation::SceneHome<Engine::Component> {
  template <class T>
  static T* Find() {
    std::vector<Engine::Scene*> scenes = Engine::SceneLoader::Loaded();
    scenes.push_back(Engine::SceneLoader::Kept());
    for (const Engine::Scene* scene : scenes) {
      for (const Engine::Node* root : scene->Roots()) {
        if (T* found = root->GetInChildren<T>()) return found;
      }
    }
    return nullptr;
  }
  template <class T>
  static T* Create(const std::string& name) {
    Engine::Node* node = Engine::Node::Create(name);
    node->Keep();
    return node->AddComponent<T>();
  }
};

namespace Framework {

// class TipsManager : public SceneSingleton<TipsManager>
template <class T>
using SceneSingleton = Foundation::MonoSingleton<T, Engine::Component>;

}  // namespace Framework
