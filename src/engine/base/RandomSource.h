#pragma once

#include <cstdint>

#include "engine/base/Provided.h"

namespace Engine {

// The platform's unseeded source of random numbers. Tests set a scripted one for the whole process.
class RandomSource : public Provided<RandomSource> {
 public:
  virtual uint32_t Below(uint32_t bound);  // uniform in [0, bound); 0 for bound 0
  virtual double Unit();                   // uniform in [0, 1)

  int Between(int low, int high);  // uniform in [low, high)
};

}  // namespace Engine
