#pragma once

#include "engine/scene/Node.h"

namespace Home {

// A heart that flies once, as soon as it is there.
class FlyLifeView : public Engine::Component {
 public:
  void OnStart() override;

  static void Describe(Engine::TypeBuilder<FlyLifeView>& type) { type.Members<&FlyLifeView::_lifeGo>(); }

 private:
  Engine::Ref<Engine::Node> _lifeGo;  // copied; its group of animation steps is the flight
};

}  // namespace Home
