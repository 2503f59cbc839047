#pragma once

#include <concepts>
#include <string>

#include "engine/scene/Node.h"

namespace UiKit {

// The common handling of scene objects. A missing object or component is no fault: the answer is false.
class GOEnhance {
 public:
  static bool SetActive(Engine::Node* node, bool isActive);
  static bool SetActive(Engine::Component* component, bool isActive);  // of its node

  // Puts the object under the parent, at its place and unturned. An object also gets scale 1 and the drawing order of
  // the page that it comes to; a component's object keeps both.
  static bool SetParent(Engine::Node* node, Engine::Node* parent);
  static bool SetParent(Engine::Component* component, Engine::Node* parent);
  static void ResetPos(Engine::Node* node);

  // Whether touches meet the object and the active ones below it.
  static void SetClickAble(Engine::Node* node, bool isClickAble);
  static void SetClickAble(Engine::Component* component, bool isClickAble);

  static std::string GetFullName(const Engine::Node* node);  // "/Root/Panel/Button"

  // New objects that stay when other scenes are loaded.
  static Engine::Node* CreateDontDestroy(std::string name);
  template <std::derived_from<Engine::Component> T>
  static Engine::Node* CreateDontDestroy(std::string name) {
    return CreatePersistent<T>(std::move(name))->Owner();
  }
  template <std::derived_from<Engine::Component> T>
  static T* CreatePersistent(std::string name) {
    return CreateDontDestroy(std::move(name))->template AddComponent<T>();
  }
};

}  // namespace UiKit
