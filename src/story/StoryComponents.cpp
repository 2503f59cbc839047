/*
 * Registers the scene components first and the entry components after them.
 */
#include "story/StoryComponents.h"

#include "story/entry/EntryComponents.h"
#include "story/scene/SceneComponents.h"

namespace Story {

void RegisterStoryComponents() {
  RegisterSceneComponents();
  RegisterEntryComponents();
}

}  // namespace Story
