#pragma once

namespace Foundation {

// Gives memory back to the system.
class ResourcesUtil {
 public:
  // Assets go with their last user by themselves; this hands on what they have left.
  static void UnloadUnusedAsset() { GCCollect(); }
  static void GCCollect();
};

}  // namespace Foundation
