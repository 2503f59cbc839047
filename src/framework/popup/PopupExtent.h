#pragma once

#include <optional>

#include "engine/base/Vec2.h"

namespace Engine {
class Node;
}

namespace Framework {

// How much of the world a popup takes: all that is there to be read or touched, with the plates that it lies on.
// Rays and glows may end outside of the window.
class PopupExtent {
 public:
  static Engine::Rect Of(const Engine::Node& content);

 private:
  void Add(const Engine::Node& node);
  void Add(const Engine::Rect& rect);

  std::optional<Engine::Rect> _all;
};

}  // namespace Framework
