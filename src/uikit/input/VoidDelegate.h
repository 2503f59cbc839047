#pragma once

#include "engine/base/Event.h"

namespace Engine {
class Node;
}

namespace UiKit {

// Who is told of one kind of touch, with the object that was touched. Assigning replaces all, Add keeps them.
class VoidDelegate : public Engine::Event<Engine::Node*> {
 public:
  VoidDelegate& operator=(Callback callback) {
    Clear();
    Add(std::move(callback));
    return *this;
  }
};

}  // namespace UiKit
