#include "story/StoryComponents.h"

namespace Story {

void RegisterStoryComponents() {}

}  // namespace Story
