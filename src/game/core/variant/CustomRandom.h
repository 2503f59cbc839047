#pragma once

#include <cstdint>

namespace GameCore {

// A multiply-with-carry generator whose sequence depends only on its seed.
class CustomRandom {
 public:
  void SetSeed(uint32_t seed) {
    _mW = seed;
    _mZ = ConstMz;
  }
  void SetSeedWithSystemTime();

  // Below max; for max 0 the raw value.
  int GetRandom(int max) {
    _mZ = 36969 * (_mZ & 65535) + (_mZ >> 16);
    _mW = 18000 * (_mW & 65535) + (_mW >> 16);
    const uint32_t value = _mW + (_mZ << 16);
    return static_cast<int>(max == 0 ? value : value % static_cast<uint32_t>(max));
  }

 private:
  static constexpr uint32_t ConstMz = 362436069;
  uint32_t _mW = 521288629;
  uint32_t _mZ = ConstMz;
};

}  // namespace GameCore
