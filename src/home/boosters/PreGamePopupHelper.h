#pragma once

#include "kit/features/IHomeFeatures.h"

namespace Home {

class PreGamePopupHelper {
 public:
  // Lets the player choose boosters. callback: whether the player goes on to the level.
  static void Push(App::PreGamePopupSource source, Engine::Delegate<void(bool play)> callback);
};

}  // namespace Home
