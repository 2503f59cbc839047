/*
 * Turns a pool name into text by using its value as an index into a table.
 */
#include "framework/data/pool/RecyclablePoolName.h"

#include <array>

namespace Framework {

std::string ToText(RecyclablePoolName name) {
  static constexpr std::array Names{"TileViewPool", "TileViewParticlePool", "PropellerViewPool", "HammerViewPool",
                                    "TileTipsPool", "MagnetPool",           "SuperMagnetPool",   "GlassBoxPool"};
  const auto at = static_cast<size_t>(name);
  // A value past the table, such as 8, comes out as its number.
  return at < Names.size() ? Names[at] : std::to_string(at);
}

}  // namespace Framework
