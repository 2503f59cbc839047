#pragma once

#include <vector>

#include "engine/scene/Node.h"

namespace GameView {

// What a hint lifts out of the level.
struct BeginnerGuideUiInput {
  Engine::Ref<Engine::Node> Target;  // to be tapped
  std::vector<Engine::Ref<Engine::Node>> Items;
};

}  // namespace GameView
