#pragma once

namespace Foundation {

// Gives memory back to the system.
class ResourcesUtil {
 public:
  // Gives back pictures, sounds and clips that nobody uses, once the next scene has taken what it needs.
  static void UnloadUnusedAsset();
  static void GCCollect();
};

}  // namespace Foundation
