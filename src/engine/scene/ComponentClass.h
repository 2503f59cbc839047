#pragma once

#include <concepts>
#include <string>
#include <type_traits>
#include <typeinfo>

#include "engine/base/Describe.h"

namespace Engine {

class Component;
class Drawn;
class SortingGroup;

// What the tree knows about a class of components. There is one of them for each class.
struct ComponentClass {
  enum Hook : unsigned { Start = 1, Update = 2, LateUpdate = 4, Focus = 8, Pause = 16, Quit = 32 };

  std::string Name;        // without its namespace
  std::string MainMember;  // what a plain value in a template sets
  unsigned Hooks = 0;      // those of the frame that the class overrides
  bool IsDrawn = false;    // derives from Drawn
  bool IsSortingGroup = false;
  Component* (*Make)() = nullptr;
  void* (*Self)(Component*) = nullptr;  // the object as its description wants it
  const TypeInfo& (*Description)() = nullptr;

  template <class T>
  static ComponentClass& Of();
};

namespace Detail {

std::string ClassName(const std::type_info& type);

// A class overrides a hook unless the name still means Component's own. Hidden overrides count as well.
template <class T>
constexpr unsigned OverriddenHooks() {
  using Plain = void (Component::*)();
  using Told = void (Component::*)(bool);
  unsigned hooks = ~0u;
  if constexpr (requires { requires std::same_as<decltype(&T::OnStart), Plain>; }) hooks &= ~ComponentClass::Start;
  if constexpr (requires { requires std::same_as<decltype(&T::OnUpdate), Plain>; }) hooks &= ~ComponentClass::Update;
  if constexpr (requires { requires std::same_as<decltype(&T::OnLateUpdate), Plain>; }) {
    hooks &= ~ComponentClass::LateUpdate;
  }
  if constexpr (requires { requires std::same_as<decltype(&T::OnFocus), Told>; }) hooks &= ~ComponentClass::Focus;
  if constexpr (requires { requires std::same_as<decltype(&T::OnPause), Told>; }) hooks &= ~ComponentClass::Pause;
  if constexpr (requires { requires std::same_as<decltype(&T::OnQuit), Plain>; }) hooks &= ~ComponentClass::Quit;
  return hooks;
}

template <class T>
const TypeInfo& DescriptionOf() {
  static_assert(
      Described<T> || !requires { &T::Describe; },
      "a component with described fields needs a Describe of its own that calls type.Base<...>()");
  if constexpr (Described<T>) {
    return TypeOf<T>();
  } else {
    static const TypeInfo empty;
    return empty;
  }
}

}  // namespace Detail

template <class T>
ComponentClass& ComponentClass::Of() {
  static ComponentClass type{
      .Name = Detail::ClassName(typeid(T)),
      .MainMember = {},
      .Hooks = Detail::OverriddenHooks<T>(),
      .IsDrawn = std::is_base_of_v<Drawn, T>,
      .IsSortingGroup = std::is_base_of_v<SortingGroup, T>,
      .Make = []() -> Component* { return new T; },
      .Self = [](Component* component) -> void* { return static_cast<T*>(component); },
      .Description = &Detail::DescriptionOf<T>,
  };
  return type;
}

}  // namespace Engine
