/*
 * Reads and writes an easing either as a list of curve keys or as the name of a standard ease, and
 * leaves the target untouched when reading fails.
 */
#include "engine/motion/Easing.h"

namespace Engine {

Value ValueTraits<Easing>::ToValue(const Easing& easing) {
  if (easing.KeyedCurve()) return easing.KeyedCurve()->ToValue();
  return ValueTraits<Ease>::ToValue(easing.StandardEase());
}

bool ValueTraits<Easing>::FromValue(const Value& value, Easing& out) {
  if (value.IsList()) {
    auto curve = Curve::FromValue(value);
    if (curve) out = std::move(*curve);
    return curve.has_value();
  }
  Ease ease{};
  if (!ValueTraits<Ease>::FromValue(value, ease)) return false;
  out = ease;
  return true;
}

}  // namespace Engine
