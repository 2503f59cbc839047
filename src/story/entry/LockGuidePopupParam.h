#pragma once

namespace Story {

// Of "LockGuidePopup", which says how many stars an item still lacks and leads into a level. The page opens it by its
// name, as it does "SceneFinishPopup", which takes none.
struct LockGuidePopupParam {
  int SceneItemIndex = 0;  // in the current scene
};

}  // namespace Story
