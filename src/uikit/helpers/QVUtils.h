#pragma once

#include "engine/base/Vec2.h"

namespace Engine {
class Node;
}

namespace UiKit {

class QVUtils {
 public:
  // Gives the node's box another pivot and leaves it where it is.
  static void SetPivotAndPos(Engine::Node* node, Engine::Vec2 pivot);
};

}  // namespace UiKit
