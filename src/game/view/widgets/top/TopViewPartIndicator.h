#pragma once

#include <vector>

#include "engine/draw/SpriteView.h"
#include "engine/motion/TweenComponent.h"

namespace GameView {

// A mark for each part of the level; the current one is lit.
class TopViewPartIndicator : public Engine::Component {
 public:
  void SetHasMultipart(bool hasMultipart);  // a level of one part needs none
  void PlayNextPartAnimation();

  static void Describe(Engine::TypeBuilder<TopViewPartIndicator>& type);

 private:
  void ShowParts();

  Engine::Ref<Engine::TweenComponent> _localMoveAnimation;  // of the light
  Engine::Ref<Engine::Node> _mark;                          // copied for each part
  std::vector<Engine::Node*> _marks;
};

}  // namespace GameView
