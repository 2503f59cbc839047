/*
 * Keeps the running length at each point, so that At can find the stretch for a share of the way
 * and interpolate inside it.
 */
#include "engine/motion/Route.h"

#include <algorithm>

namespace Engine {

Route::Route(std::vector<Vec2> points) {
  for (const Vec2& point : points) {
    const float step = _points.empty() ? 0 : Vec2::Distance(_points.back(), point);
    // A repeated point would make a stretch of length zero, by which At would divide.
    if (!_points.empty() && step <= 0) continue;
    _lengths.push_back(Length() + step);
    _points.push_back(point);
  }
}

Vec2 Route::At(float share) const {
  if (_points.empty()) return {};
  if (_points.size() == 1) return _points.front();
  const float walked = share * Length();
  // With lengths 0, 3 and 4, share 0.5 walks 2 and lands two thirds along the first stretch. The
  // clamp picks an end stretch for shares outside 0 to 1.
  const auto passed = std::upper_bound(_lengths.begin(), _lengths.end(), walked) - _lengths.begin();
  const size_t to = std::clamp<size_t>(static_cast<size_t>(passed), 1, _points.size() - 1);
  const float part = (walked - _lengths[to - 1]) / (_lengths[to] - _lengths[to - 1]);
  if (part == 1) return _points[to];
  return Vec2::Lerp(_points[to - 1], _points[to], part);
}

}  // namespace Engine
