#include "story/StoryComponents.h"

#include "story/scene/SceneComponents.h"

namespace Story {

void RegisterStoryComponents() { RegisterSceneComponents(); }

}  // namespace Story
