#pragma once

#include "engine/base/Vec2.h"

namespace Tools {

struct EditorScene {
  static constexpr const char* Name = "VelmoraEditor";
  static constexpr Engine::Vec2 Size{1600, 1000};  // pixels of its window, and units of its canvas
};

}  // namespace Tools
