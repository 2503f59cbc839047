#pragma once

#include "engine/scene/Node.h"

namespace Home {

// On what only helps to lay rewards out: it is gone when the game runs.
class CommonRewardDebugView : public Engine::Component {
 public:
  void OnCreated() override { Owner()->SetActive(false); }
  static void Describe(Engine::TypeBuilder<CommonRewardDebugView>&) {}
};

}  // namespace Home
