#pragma once

namespace Story {

// Makes the story's classes known to view templates.
void RegisterStoryComponents();

}  // namespace Story
