#pragma once

#include <cmath>

#include "uikit/events/ShareEvent.h"

namespace UiKit {

// A value that tells when it changes. While it does, handlers get the new value and Value() still answers the old one.
template <class T>
class ShareVariable : public ShareEvent<T> {
 public:
  using ShareEvent<T>::ShareEvent;

  const T& Value() const { return _value; }
  void SetValue(T value) {
    if (!IsValueDifferent(value)) return;
    this->Raise(value);
    _value = std::move(value);
  }

 protected:
  virtual bool IsValueDifferent(const T& other) const { return !(_value == other); }

 private:
  T _value{};
};

// Steps too small to see do not count as changes.
class FloatVariable : public ShareVariable<float> {
 public:
  using ShareVariable::ShareVariable;

 protected:
  bool IsValueDifferent(const float& other) const override { return std::abs(Value() - other) > 1e-5f; }
};

class DoubleVariable : public ShareVariable<double> {
 public:
  using ShareVariable::ShareVariable;

 protected:
  bool IsValueDifferent(const double& other) const override { return std::abs(Value() - other) > 1e-7; }
};

}  // namespace UiKit
