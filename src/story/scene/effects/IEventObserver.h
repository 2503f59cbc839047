#pragma once

#include "story/scene/SceneEvent.h"

namespace Story {

// A component of a scene's template that the page tells what happens.
class IEventObserver {
 public:
  virtual ~IEventObserver() = default;
  virtual void OnEvent(SceneEvent sceneEvent, int itemId) = 0;
};

}  // namespace Story
