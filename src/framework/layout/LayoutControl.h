#pragma once

#include "engine/scene/Component.h"
#include "framework/layout/SafeAreaMeta.h"

namespace Framework {

// Fits the page to the window when its scene begins or comes back, and each time the window gets another shape, and
// tells every view the sizes that follow: the design's width always fills an upright screen, the height grows with its
// length. World units.
class LayoutControl : public Engine::Component {
 public:
  static constexpr float StandardWidth = 11.7f;
  static constexpr float StandardHeight = 25.32f;

  static float GetStandardWidth() { return StandardWidth; }
  static float GetStandardHeight() { return StandardHeight; }
  // What views lie in: all of the window's width, and the page's height.
  static Engine::Vec2 GetScreenSize();
  static float GetLayoutY(float y) { return y * (GetScreenSize().Y / StandardHeight); }
  static bool IsShortScreen() { return GetScreenSize().Y / GetScreenSize().X < 2; }
  static SafeAreaMeta GetSafeArea();
  // Where popups may lie: the visible part above a banner, with a little air around them.
  static Engine::Rect GetFreeArea();
  static void SetBannerTop(float height) { _bannerTop = height; }  // above the lower edge; 0: there is none

  static void Fit();

  void OnCreated() override { Fit(); }
  void OnEnabled() override { Fit(); }
  void OnUpdate() override;

 private:
  bool _isPopupsTurn = false;
  static inline float _bannerTop = 0;
};

}  // namespace Framework
