#pragma once

namespace Framework {

// What a scene switches on and off when it comes to the front or another one does.
class SceneSwitch {
 public:
  virtual ~SceneSwitch() = default;
  virtual void SetSceneEnable() {}
  virtual void SetSceneDisable() {}
};

}  // namespace Framework
