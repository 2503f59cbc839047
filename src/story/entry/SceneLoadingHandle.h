#pragma once

#include "engine/base/Delegate.h"

namespace Story {

// Follows the story's scene on its way in.
struct SceneLoadingHandle {
  float StartProgress = 0;   // what is told at its beginning
  float TargetProgress = 1;  // and at its end
  Engine::Delegate<void(float)> ProgressCallback = {};
  Engine::Action FinishedCallback = {};  // the scene is open and has settled
};

}  // namespace Story
