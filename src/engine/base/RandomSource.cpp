/*
 * Draws numbers from a generator that each thread has to itself, so no lock is needed.
 */
#include "engine/base/RandomSource.h"

#include <random>

namespace Engine {

namespace {
std::mt19937_64& Generator() {
  thread_local std::mt19937_64 generator(std::random_device{}());
  return generator;
}
}  // namespace

uint32_t RandomSource::Below(uint32_t bound) {
  return bound == 0 ? 0 : std::uniform_int_distribution<uint32_t>(0, bound - 1)(Generator());
}

double RandomSource::Unit() { return std::uniform_real_distribution<double>(0, 1)(Generator()); }

int RandomSource::Between(int low, int high) {
  // Counted in 64 bits because the distance may not fit an int: from -2000000000 to 2000000000 it
  // is 4000000000.
  const int64_t span = static_cast<int64_t>(high) - low;
  return span <= 0 ? low : static_cast<int>(low + static_cast<int64_t>(Below(static_cast<uint32_t>(span))));
}

}  // namespace Engine
