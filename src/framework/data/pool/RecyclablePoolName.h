/*
 * Numbers the pools from 0 without gaps, because ToText indexes its table of names with the value.
 */
#pragma once

#include <cstdint>
#include <string>

namespace Framework {

enum class RecyclablePoolName : int32_t {
  TileViewPool = 0,
  TileViewParticlePool = 1,
  PropellerViewPool = 2,
  HammerViewPool = 3,
  TileTipsPool = 4,
  MagnetPool = 5,
  SuperMagnetPool = 6,
  GlassBoxPool = 7,
};

std::string ToText(RecyclablePoolName name);

}  // namespace Framework
