#pragma once

#include <algorithm>

#include "engine/scene/Component.h"
#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"

namespace App {

// Shrinks a view, when it is created, to fit screens smaller than the one that it was drawn for.
class SampleAutoSize : public Engine::Component {
 public:
  float autoWidth = -1;  // the size to fit; 0 or less: the design's
  float autoHeight = -1;

  void OnCreated() override { AutoSizeScale(); }
  void OnEnabled() override { AutoSizeScale(); }  // the window may have changed meanwhile

  void AutoSizeScale() {
    const Engine::Vec2 screen = Framework::LayoutControl::GetScreenSize();
    const float width = autoWidth > 0 ? autoWidth : Framework::LayoutControl::GetStandardWidth();
    const float height = autoHeight > 0 ? autoHeight : Framework::LayoutControl::GetStandardHeight();
    Owner()->SetLocalScale(std::min({screen.X / width, screen.Y / height, 1.0f}));
  }

  static void Describe(Engine::TypeBuilder<SampleAutoSize>& type) {
    type.Member("autoWidth", &SampleAutoSize::autoWidth);
    type.Member("autoHeight", &SampleAutoSize::autoHeight);
  }
};

}  // namespace App
