#pragma once

#include <limits>
#include <string>

namespace Framework {

// The numbers that a leaf takes, bounds included. The upper one may be a setting that is read at every check.
class AttrRange {
 public:
  explicit AttrRange(double min, double max = std::numeric_limits<int32_t>::max()) : _min(min), _max(max) {}
  AttrRange(double min, double (*max)()) : _min(min), _maxNow(max) {}

  // Throws when the value lies outside.
  void Check(const std::string& name, double value) const;

 private:
  double _min;
  double _max = 0;
  double (*_maxNow)() = nullptr;
};

}  // namespace Framework
