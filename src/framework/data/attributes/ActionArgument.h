#pragma once

#include <any>
#include <concepts>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/base/Value.h"

namespace Framework {

// One argument of a named action: a number, boolean or text, an enumeration by its number, or an object of a class.
class ActionArgument {
 public:
  template <class T>
  requires(!std::same_as<std::remove_cvref_t<T>, ActionArgument>) ActionArgument(T&& value) {
    using Plain = std::remove_cvref_t<T>;
    if constexpr (std::is_enum_v<Plain>) {
      _value = static_cast<int32_t>(value);
    } else if constexpr (std::is_constructible_v<Engine::Value, T>) {
      _value = Engine::Value(std::forward<T>(value));
    } else {
      _object = std::forward<T>(value);
    }
  }

  // The argument as an action's parameter; throws when it is something else.
  template <class T>
  T As() const {
    if constexpr (std::same_as<T, bool>) {
      if (_value.IsBool()) return _value.AsBool();
    } else if constexpr (std::integral<T> || std::is_enum_v<T>) {
      if (_value.IsInteger() && std::in_range<int32_t>(_value.AsLong())) return static_cast<T>(_value.AsInt());
    } else if constexpr (std::floating_point<T>) {
      if (_value.IsNumber()) return static_cast<T>(_value.AsReal());
    } else if constexpr (std::same_as<T, std::string>) {
      if (_value.IsText() || (_value.IsNull() && !_object.has_value())) return _value.AsText();
    } else if (const T* object = std::any_cast<T>(&_object)) {
      return *object;
    }
    throw std::invalid_argument("an argument has the wrong type");
  }

 private:
  Engine::Value _value;
  std::any _object;
};

using ActionArguments = std::vector<ActionArgument>;

}  // namespace Framework
