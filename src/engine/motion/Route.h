#pragma once

#include <vector>

#include "engine/base/Vec2.h"

namespace Engine {

// Straight stretches from point to point, walked at constant speed over the whole length.
class Route {
 public:
  explicit Route(std::vector<Vec2> points);

  // share 0 is the first point, 1 the last one; beyond them the line goes straight on.
  Vec2 At(float share) const;
  float Length() const { return _lengths.empty() ? 0 : _lengths.back(); }

 private:
  std::vector<Vec2> _points;
  std::vector<float> _lengths;  // from the start to each point
};

}  // namespace Engine
