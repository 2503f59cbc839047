#pragma once

#include "engine/base/Delegate.h"

namespace Events {

// The pass opens by itself once in each of its windows, unless the player was faster.
class TilePassPopupFlow {
 public:
  static void Register();

 private:
  static void ShowActivityTilePassPopup(Engine::Action finished);
};

}  // namespace Events
