#pragma once

#include "engine/scene/Drawn.h"

namespace Engine {
class Node;
}

namespace UiKit {

// Keeps the drawing order of views that are placed under a page. Pages are sorting groups whose orders are multiples
// of Interval; the groups and particles of a view carry small orders of their own, which are lifted by the page's.
class CanvasController {
 public:
  static constexpr int IllegalLayer = -1;
  static constexpr int Interval = 100;

  struct Canvas {
    Engine::DrawLayer Layer = Engine::DrawLayer::Default;
    int Order = IllegalLayer;
  };

  // A copy of the object; under a panel it fits into the panel's page.
  static Engine::Node* InstantiateObject(const Engine::Node* original, Engine::Node* panel = nullptr);
  static void UpdateCanvasWhenReplacingParent(Engine::Node* object, const Engine::Node* parent);
  // The page around the panel. IllegalLayer: there is none.
  static Canvas FindCanvasLayer(const Engine::Node* panel);
};

}  // namespace UiKit
