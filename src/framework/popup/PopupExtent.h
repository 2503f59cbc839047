#pragma once

#include <optional>

#include "engine/base/Vec2.h"
#include "engine/scene/Matrix2D.h"

namespace Engine {
class Node;
}

namespace Framework {

// How much of the world a popup takes: all that is there to be read or touched, with the plates that it lies on.
// Rays and glows may end outside of the window. What still has to grow from nothing counts as it will be.
class PopupExtent {
 public:
  static Engine::Rect Of(const Engine::Node& content);

 private:
  // parent: its matrix. plate: the picture there.
  void Add(const Engine::Node& node, const Engine::Matrix2D& parent, const std::optional<Engine::Rect>& plate);
  void Add(const Engine::Rect& rect);

  std::optional<Engine::Rect> _all;
};

}  // namespace Framework
