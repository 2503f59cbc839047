#pragma once

#include "engine/scene/Component.h"

namespace Story {

// What lies beside the scene's picture in a window that is wider: the home page's background, darkened.
class SceneSides : public Engine::Component {
 public:
  void OnLateUpdate() override;
  static void Describe(Engine::TypeBuilder<SceneSides>&) {}

 private:
  bool _hasPicture = false;
};

}  // namespace Story
