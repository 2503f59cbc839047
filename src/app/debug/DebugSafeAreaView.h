#pragma once

#include "engine/draw/SpriteView.h"

namespace App {

// Four bars over the parts of the screen that views keep free.
class DebugSafeAreaView : public Engine::Component {
 public:
  void OnEnabled() override;
  static void Describe(Engine::TypeBuilder<DebugSafeAreaView>& type);

 private:
  Engine::Ref<Engine::SpriteView> _top;
  Engine::Ref<Engine::SpriteView> _bottom;
  Engine::Ref<Engine::SpriteView> _left;
  Engine::Ref<Engine::SpriteView> _right;
};

}  // namespace App
