/*
 * Gives the margins of the chosen test screen, as ratios or as pixels.
 */
#include "uikit/screen/SafeAreaUtil.h"

#include "engine/draw/Screen.h"

namespace UiKit {

Engine::Vec2 SafeAreaUtil::GetScreenSize() { return Engine::Screen::Instance().PixelSize(); }

// Sides that a case doesn't name stay 0, as do all of them for Normal.
SafeAreaUtil::SafeAreaInsets SafeAreaUtil::GetSafeAreaInsetsRatio() {
  switch (model.TestType) {
    case SafeAreaUtilTestType::iPhoneProPortrait: return {.top = 0.054f, .bottom = 0.042f};
    case SafeAreaUtilTestType::iPhoneProLandscape: return {.bottom = 0.056f, .left = 0.054f, .right = 0.054f};
    default: return {};
  }
}

SafeAreaUtil::SafeAreaInsets SafeAreaUtil::GetSafeAreaInsets() {
  const SafeAreaInsets ratio = GetSafeAreaInsetsRatio();
  const Engine::Vec2 screen = GetScreenSize();
  // Filled by position, in the order top, bottom, left, right. A ratio of 0.054 on a height of
  // 2000 pixels gives 108.
  return {ratio.top * screen.Y, ratio.bottom * screen.Y, ratio.left * screen.X, ratio.right * screen.X};
}

}  // namespace UiKit
