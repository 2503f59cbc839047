#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/Node.h"

namespace App {

// Beside the frame of a popup: lays its parts out below each other, without those that are switched off, and makes the
// frame as high as they need. A part is as high as its picture, else as its text.
class PopupWindow : public Engine::Component {
 public:
  // For WillAppear, once it is decided what the popup shows.
  void Arrange();
  static void Describe(Engine::TypeBuilder<PopupWindow>& type);

 private:
  std::vector<Engine::Ref<Engine::Node>> _parts;  // from top to bottom
  float _top = 1.2f;                              // between the frame's edges and the parts
  float _bottom = 0.75f;
  float _gap = 0.4f;
  Engine::Ref<Engine::Node> _head;   // stays on the upper edge
  Engine::Ref<Engine::Node> _close;  // stays in the upper corner; may be missing
};

}  // namespace App
