#pragma once

namespace Story {

// Makes the classes of the scene page and its popups known to view templates.
void RegisterSceneComponents();

}  // namespace Story
