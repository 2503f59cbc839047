#pragma once

#include "engine/base/Vec2.h"
#include "engine/scene/Component.h"

namespace App {

// Shrinks a view to fit screens smaller than the one that it was drawn for.
class SampleAutoSize : public Engine::Component {
 public:
  float autoWidth = -1;  // the size to fit; 0 or less: the design's
  float autoHeight = -1;

  void OnCreated() override { AutoSizeScale(); }
  void OnEnabled() override { Follow(); }
  void OnLateUpdate() override { Follow(); }

  void AutoSizeScale();

  static void Describe(Engine::TypeBuilder<SampleAutoSize>& type) {
    type.Members<&SampleAutoSize::autoWidth, &SampleAutoSize::autoHeight>();
  }

 private:
  void Follow();

  Engine::Vec2 _screen;  // that it is fitted to
};

}  // namespace App
