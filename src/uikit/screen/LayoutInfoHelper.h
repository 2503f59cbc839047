#pragma once

#include "engine/draw/CanvasBox.h"

namespace UiKit {

// The spaces around and between the buttons of a row of tools, in canvas units.
struct ButtonLayoutBuilder {
  int TopPanelHeight = 224;
  int BottomPanelHeight = 246;
  int Interval = 36;
  int RightSideSpacing = 36;
  int LeftSideSpacing = 36;
};

// Fixed measures of canvas screens.
class LayoutInfoHelper {
 public:
  static constexpr float TopButtonToSafeTop = 57;
  static constexpr ButtonLayoutBuilder MainStorySceneBuilder{220, 208, 60, 28, 56};
  static constexpr ButtonLayoutBuilder MagnifierToolBuilder{150, 165, 60, 40, 20};
  static constexpr ButtonLayoutBuilder LightToolBuilder{150, 172, 60, 3, 20};

  static float BottomAdHeight();
  static float PenScrollViewHeight();
  static constexpr float ColorPanelTopHeight() { return 60; }
  static float ColorPanelCenterPositionY();

  // The middle of the box in the window's pixels.
  static Engine::Vec2 GetRectCenterScreenPos(const Engine::CanvasBox& box);
};

}  // namespace UiKit
