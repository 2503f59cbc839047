#pragma once

#include "engine/motion/Animator.h"
#include "engine/motion/Particles.h"
#include "home/bars/ProgressView.h"

namespace Home {

// The button into the story: which scene it has reached, and how much of that can be repaired now.
class StoryButtonView : public Engine::Component {
 public:
  void UpdateState();

  static void Describe(Engine::TypeBuilder<StoryButtonView>& type);

 private:
  void OnButtonClick();

  Engine::Ref<Engine::Node> redPointGo;
  Engine::Ref<Engine::TextView> redPointText;
  Engine::Ref<Engine::Node> finishedGo;  // when all scenes are
  Engine::Ref<Engine::Node> unfinishedGo;
  Engine::Ref<Engine::TextView> areaText;
  Engine::Ref<ProgressView> progressView;
  Engine::Ref<Engine::TextView> comingSoonText;
  Engine::Ref<Engine::Animator> animator;  // moves while the scene can be finished
  Engine::Ref<Engine::Particles> particle;
};

}  // namespace Home
