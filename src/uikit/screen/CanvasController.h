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

  // The page that was opened last: an order above its own.
  static int GetTopSortingOrder(int offset) { return _page.Order + offset; }
  // Makes the panel a page, if it is none, that takes touches.
  static void SetPageCanvas(Engine::Node* panel);
  // Says which page was opened last.
  static void UpdatePageCanvas(const Engine::SortingGroup* page);
  // The same, for a page whose contents have not been lifted yet.
  static void UpdatePageCanvasAndSubCanvas(const Engine::Node* page);

 private:
  static inline Canvas _page{Engine::DrawLayer::Default, 0};
};

}  // namespace UiKit
