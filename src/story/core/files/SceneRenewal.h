#pragma once

#include <vector>

#include "engine/base/Delegate.h"
#include "story/core/SceneData.h"

namespace Story {

// An update may ship a scene drawn anew, while the player still has copies of its former files. This replaces them: all
// of a scene or, on a full disk, none. What a kill leaves half done is finished at the next start.
class SceneRenewal {
 public:
  // done: at once when there is nothing to replace, else in a later frame.
  static void Run(const std::vector<SceneData::Ptr>& scenes, const Engine::Action& done);
};

}  // namespace Story
