#pragma once

#include <memory>

#include "engine/base/ValueTraits.h"
#include "engine/motion/Curve.h"
#include "engine/motion/Ease.h"

namespace Engine {

// How a motion spends its time: a standard ease or a curve from (0, 0) to (1, 1).
class Easing {
 public:
  Easing(Ease ease = Ease::OutQuad) : _ease(ease) {}
  Easing(Curve curve) : _curve(std::make_shared<const Curve>(std::move(curve))) {}

  float operator()(float share) const { return _curve ? _curve->At(share) : Eased(_ease, share); }

  Ease StandardEase() const { return _ease; }
  const Curve* KeyedCurve() const { return _curve.get(); }

 private:
  Ease _ease = Ease::Linear;
  std::shared_ptr<const Curve> _curve;
};

// The name of a standard ease, or the keys of a curve.
template <>
struct ValueTraits<Easing> {
  static Value ToValue(const Easing& easing);
  static bool FromValue(const Value& value, Easing& out);
};

}  // namespace Engine
