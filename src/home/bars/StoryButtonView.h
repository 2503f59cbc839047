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

  Engine::Ref<Engine::Node> _redPointGo;
  Engine::Ref<Engine::TextView> _redPointText;
  Engine::Ref<Engine::Node> _finishedGo;  // when all scenes are
  Engine::Ref<Engine::Node> _unfinishedGo;
  Engine::Ref<Engine::TextView> _areaText;
  Engine::Ref<ProgressView> _progressView;
  Engine::Ref<Engine::TextView> _comingSoonText;
  Engine::Ref<Engine::Animator> _animator;  // moves while the scene can be finished
  Engine::Ref<Engine::Particles> _particle;
};

}  // namespace Home
