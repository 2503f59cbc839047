#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/motion/Particles.h"

namespace GameView {

// The picture behind the home screen, which fades over to a new one.
class BackgroundTransitionView : public Engine::Component {
 public:
  void InitImage();
  void UpdateImage(Engine::Action callback);  // after the change, or at once when there is none

  static void Describe(Engine::TypeBuilder<BackgroundTransitionView>& type);

 private:
  void ApplyNewSprite(std::string newPath, Engine::Sprite::Ptr newSprite, Engine::Action callback);

  Engine::Ref<Engine::SpriteView> _before;
  Engine::Ref<Engine::SpriteView> _now;    // over it
  Engine::Ref<Engine::SpriteView> _sides;  // the same picture, darkened, where a wide window goes on beside it
  Engine::Ref<Engine::Particles> _changeParticleSystem;
  std::string _currentPath;
  bool _inited = false;
};

}  // namespace GameView
