#pragma once

#include <utility>

namespace Engine {

// Gives a variable another value for as long as the scope lives, whatever is thrown in it:
//   const ScopedValue isHandling(_isHandlingTap, true);
template <class T>
class ScopedValue {
 public:
  template <class Value>
  ScopedValue(T& variable, Value&& value)
      : _variable(variable), _before(std::exchange(variable, std::forward<Value>(value))) {}
  ~ScopedValue() { _variable = std::move(_before); }
  ScopedValue(const ScopedValue&) = delete;
  ScopedValue& operator=(const ScopedValue&) = delete;

 private:
  T& _variable;
  T _before;
};

}  // namespace Engine
