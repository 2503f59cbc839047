#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Node.h"
#include "engine/scene/SceneLoader.h"
#include "foundation/pattern/MonoSingleton.h"

namespace Foundation {

template <>
struct SceneHome<Engine::Component> {
  // Inactive nodes are not searched.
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

}  // namespace Foundation

namespace Framework {

// Base of the single managers that are scene components: class TipsManager : public ComponentSingleton<TipsManager>.
template <class T>
using ComponentSingleton = Foundation::MonoSingleton<T, Engine::Component>;

}  // namespace Framework
