#pragma once

#include <cstddef>

namespace Foundation {

// Gives memory back to the system.
class ResourcesUtil {
 public:
  // Gives back pictures, sounds and clips that nobody uses, once the next scene has taken what it needs. kept: as much
  // free memory, in bytes, as the one after it will soon take again.
  static void UnloadUnusedAsset(size_t kept = 128 << 20);
  static void GCCollect();
};

}  // namespace Foundation
