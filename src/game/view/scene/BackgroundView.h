#pragma once

#include "engine/scene/Component.h"

namespace GameView {

// The picture behind the level, on the picture of its own node.
class BackgroundView : public Engine::Component {
 public:
  void UpdateImage();
  static void Describe(Engine::TypeBuilder<BackgroundView>&) {}
};

}  // namespace GameView
