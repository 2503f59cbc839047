#pragma once

#include "engine/draw/CanvasBox.h"
#include "engine/scene/Node.h"

namespace UiKit {

// Base of components that work with the box of their node.
class RectBehaviour : public Engine::Component {
 public:
  Engine::CanvasBox* Rect() const { return Owner()->GetOrAdd<Engine::CanvasBox>(); }
};

}  // namespace UiKit
