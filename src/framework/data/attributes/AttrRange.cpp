/*
 * Throws out_of_range unless a value lies within the bounds, with an upper bound that may come
 * from a function.
 */
#include "framework/data/attributes/AttrRange.h"

#include <stdexcept>

#include "engine/base/Invariant.h"

namespace Framework {

void AttrRange::Check(const std::string& name, double value) const {
  const double max = _maxNow ? _maxNow() : _max;
  // NaN fails these comparisons and so throws too.
  if (value >= _min && value <= max) return;
  using Engine::Invariant::ToText;
  throw std::out_of_range(name + " 限制未满足, " + ToText(value) + " not in " + ToText(_min) + "-" + ToText(max));
}

}  // namespace Framework
