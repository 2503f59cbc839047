#pragma once

#include "engine/draw/Painted.h"
#include "engine/scene/Node.h"
#include "uikit/screen/CanvasController.h"

namespace UiKit {

// Copies of views with the components that they need.
class InstantiateManager {
 public:
  // Null when there is nothing to copy.
  template <class... Components>
  static Engine::Node* InstantiateAndAddComponent(const Engine::Node* original, Engine::Node* parent) {
    Engine::Node* copy = CanvasController::InstantiateObject(original, parent);
    if (copy) (copy->GetOrAdd<Components>(), ...);
    return copy;
  }

  // From now on a change of its material changes no other view.
  static void RebindMaterial(Engine::Painted& graphic) {
    if (graphic.GetMaterial()) graphic.SetMaterial(graphic.GetMaterial()->Copy());
  }
};

}  // namespace UiKit
