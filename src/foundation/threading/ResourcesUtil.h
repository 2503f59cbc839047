#pragma once

#include "engine/base/Event.h"

namespace Foundation {

// Asks for memory back. Whoever holds loaded assets listens.
class ResourcesUtil {
 public:
  static Engine::Event<>& UnloadRequested();

  static void UnloadUnusedAsset();
  static void GCCollect();
};

}  // namespace Foundation
