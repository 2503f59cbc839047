#pragma once

#include <string>

#include "engine/base/Delegate.h"
#include "engine/base/Vec2.h"

namespace Home {

// The reward boxes of the home page. onOpenBox is the player's tap that claims the content, and grants it.
class FlyBoxHelper {
 public:
  static constexpr int LevelChestText = 104000;
  static constexpr int TapToOpenText = 104004;

  // Of the area that the last won level has finished.
  static void PlayGetLevelReward(Engine::Action onEnd, Engine::Action onOpenBox, Engine::Vec2 startPos);
  static void PlayGetMainStoryReward(Engine::Action onEnd, Engine::Action onOpenBox, const std::string& assetList,
                                     Engine::Vec2 startPos);
};

}  // namespace Home
