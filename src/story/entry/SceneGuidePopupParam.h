#pragma once

namespace Story {

// Of "SceneGuidePopup", the poster that invites into a scene.
struct SceneGuidePopupParam {
  bool JumpToOther = true;  // cleared by its close button: the home page goes on with what it shows
};

}  // namespace Story
