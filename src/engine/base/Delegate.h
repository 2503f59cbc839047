#pragma once

#include <array>
#include <concepts>
#include <cstring>
#include <functional>
#include <memory>
#include <utility>

#include "engine/base/Tracked.h"

namespace Engine {

// A callback with identity: timers, events and observers replace and remove "an equal one".
// Made by Bind(object, &T::Method) it equals every other Bind of the two; made from a closure it equals
// only its own copies. When its object or owner is a Tracked that is gone, a call does nothing.
template <class Signature>
class Delegate;

template <class Type>
inline constexpr bool IsDelegate = false;
template <class Signature>
inline constexpr bool IsDelegate<Delegate<Signature>> = true;

template <class Result, class... Args>
class Delegate<Result(Args...)> {
 public:
  Delegate() = default;
  Delegate(std::nullptr_t) {}

  // Not from a delegate of another signature: it would lose its identity.
  template <class Callable>
  requires(!IsDelegate<std::remove_cvref_t<Callable>> && std::is_invocable_r_v<Result, Callable&, Args...>)
      Delegate(Callable&& callable) {
    if constexpr (requires { callable == nullptr; }) {
      if (callable == nullptr) return;
    }
    _call = std::make_shared<std::function<Result(Args...)>>(std::forward<Callable>(callable));
  }

  // From one that wants to hear only that it happened. Equal ones stay equal.
  template <class Told>
  requires(sizeof...(Args) > 0 && std::same_as<Told, Delegate<Result()>>) Delegate(const Told& told)
      : Delegate([call = told._call](const std::remove_reference_t<Args>&...) { return (*call)(); },
                 told._object ? told._object : told._call.get(), told._method, told._life) {
    if (!told) *this = nullptr;
  }

  // Used by Bind. method is the bytes of a member function pointer.
  Delegate(std::function<Result(Args...)> call, const void* object, std::array<char, 16> method,
           std::shared_ptr<bool> life)
      : _call(std::make_shared<std::function<Result(Args...)>>(std::move(call))),
        _object(object),
        _method(method),
        _life(std::move(life)) {}

  Result operator()(Args... args) const {
    if (!IsAlive()) return Result();
    auto call = _call;  // the callee may drop this delegate
    return (*call)(std::forward<Args>(args)...);
  }

  // Set, and its object still exists.
  bool IsAlive() const { return _call && (!_life || *_life); }
  explicit operator bool() const { return _call != nullptr; }

  friend bool operator==(const Delegate& a, const Delegate& b) {
    if (a._object && b._object) return a._object == b._object && a._method == b._method && a._life == b._life;
    return a._call == b._call;
  }
  friend bool operator==(const Delegate& a, std::nullptr_t) { return !a._call; }

 private:
  template <class>
  friend class Delegate;

  std::shared_ptr<std::function<Result(Args...)>> _call;
  const void* _object = nullptr;  // null for closures, unless they hear less than they are told
  std::array<char, 16> _method{};
  std::shared_ptr<bool> _life;  // null when the object is not Tracked
};

using Action = Delegate<void()>;

template <class Object>
std::shared_ptr<bool> LifeOf(Object* object) {
  if constexpr (std::is_base_of_v<Tracked, std::remove_cv_t<Object>>) return object->Life();
  return nullptr;
}

template <class Object, class Base, class Result, class... Args>
Delegate<Result(Args...)> Bind(Object* object, Result (Base::*method)(Args...)) {
  static_assert(sizeof(method) <= 16);
  std::array<char, 16> identity{};
  std::memcpy(identity.data(), &method, sizeof(method));
  return {[object, method](Args... args) -> Result { return (object->*method)(std::forward<Args>(args)...); }, object,
          identity, LifeOf(object)};
}

template <class Object, class Base, class Result, class... Args>
Delegate<Result(Args...)> Bind(const Object* object, Result (Base::*method)(Args...) const) {
  static_assert(sizeof(method) <= 16);
  std::array<char, 16> identity{};
  std::memcpy(identity.data(), &method, sizeof(method));
  return {[object, method](Args... args) -> Result { return (object->*method)(std::forward<Args>(args)...); }, object,
          identity, LifeOf(object)};
}

template <class Callable>
struct CallSignature : CallSignature<decltype(&Callable::operator())> {};
template <class Callable, class Result, class... Args>
struct CallSignature<Result (Callable::*)(Args...) const> {
  using Type = Result(Args...);
};
template <class Callable, class Result, class... Args>
struct CallSignature<Result (Callable::*)(Args...)> {
  using Type = Result(Args...);
};

// A closure that dies with its owner. Like any closure it equals only its own copies.
template <std::derived_from<Tracked> Owner, class Callable>
requires(!std::is_member_function_pointer_v<std::remove_cvref_t<Callable>>) auto Bind(Owner* owner, Callable callable) {
  using Signature = typename CallSignature<Callable>::Type;
  return Delegate<Signature>(std::function<Signature>(std::move(callable)), nullptr, {}, owner->Life());
}

}  // namespace Engine
