#pragma once

namespace Story {

// Of "SceneListPopup", the list of all scenes.
struct SceneListPopupParam {
  bool IsClickShow = false;  // the player has asked for it
  bool JumpToOther = false;  // written by the popup: it closed because a scene is entered
};

}  // namespace Story
