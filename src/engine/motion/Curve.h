#pragma once

#include <optional>
#include <vector>

#include "engine/base/ValueTraits.h"

namespace Engine {

// A smooth line through keys. Before the first key and after the last one it stays at their values.
class Curve {
 public:
  struct Key {
    float Time = 0;
    float Value = 0;
    float SlopeIn = 0;   // value per unit of time, arriving
    float SlopeOut = 0;  // and leaving
  };

  Curve() = default;
  explicit Curve(std::vector<Key> keys);

  // [[time, value], ...]: the slopes follow from the neighbours. A third number sets both slopes of a key,
  // a fourth the leaving one apart. Nothing when the value is no such list.
  static std::optional<Curve> FromValue(const Value& value);
  Value ToValue() const;

  float At(float time) const;
  bool IsEmpty() const { return _keys.empty(); }

 private:
  std::vector<Key> _keys;  // by time
};

template <>
struct ValueTraits<Curve> {
  static Value ToValue(const Curve& curve) { return curve.ToValue(); }
  static bool FromValue(const Value& value, Curve& out) {
    auto read = Curve::FromValue(value);
    if (read) out = std::move(*read);
    return read.has_value();
  }
};

}  // namespace Engine
