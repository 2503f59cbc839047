#pragma once

#include <string>
#include <string_view>

#include "engine/scene/ComponentClass.h"

namespace Engine {

// The component classes that view templates may name. Each library registers its own in one function.
class ComponentTypes {
 public:
  // mainMember: what a plain value stands for, as in "TextView": "Hello".
  template <class T>
  static void Register(std::string name, std::string mainMember = {}) {
    ComponentClass& type = ComponentClass::Of<T>();
    type.Name = name;
    type.MainMember = std::move(mainMember);
    Add(std::move(name), type);
  }

  // Several, each by its class's name.
  template <class... Classes>
  requires(sizeof...(Classes) > 0) static void Register() {
    (Register<Classes>(ComponentClass::Of<Classes>().Name), ...);
  }

  static const ComponentClass* Find(std::string_view name);

 private:
  static void Add(std::string name, const ComponentClass& type);
};

// Registers the engine's own classes.
void RegisterEngineComponents();

}  // namespace Engine
