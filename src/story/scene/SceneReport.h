#pragma once

#include "engine/base/Value.h"

namespace Story {

// What the story's events tell of the current scene.
class SceneReport {
 public:
  static Engine::Value::Object Scene();          // which one, and the player's level
  static Engine::Value::Object Item(int index);  // also its price, and the stars that there are
};

}  // namespace Story
