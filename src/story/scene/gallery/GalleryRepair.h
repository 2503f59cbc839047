#pragma once

#include "engine/draw/CanvasBox.h"
#include "engine/scene/Component.h"

namespace Story {

// A page of the widgets' gallery: an item is repaired and flies to its place.
class GalleryRepair : public Engine::Component {
 public:
  static void Describe(Engine::TypeBuilder<GalleryRepair>& type);

 private:
  void OnRepairClicked();

  Engine::Ref<Engine::CanvasBox> _target;
  Engine::Ref<Engine::Node> _running;
};

}  // namespace Story
