#pragma once

#include "engine/scene/Component.h"
#include "framework/layout/SafeAreaMeta.h"

namespace Framework {

// Fits the view to the screen when its scene begins or comes back, and tells every view the sizes that follow: the
// design's width always fills the screen, the height grows with its length. World units.
class LayoutControl : public Engine::Component {
 public:
  static constexpr float StandardWidth = 11.7f;
  static constexpr float StandardHeight = 25.32f;
  // Screens wider than tall are fitted as if they had this shape.
  static constexpr float PadRatio = 1;
  static constexpr float PadWidth = 9;
  static constexpr float PadHeight = 15;

  static float GetStandardWidth() { return StandardWidth; }
  static float GetStandardHeight() { return StandardHeight; }
  static Engine::Vec2 GetScreenSize() { return _screenSize; }  // the visible part
  static float GetLayoutY(float y) { return y * _heightRatio; }
  static bool IsShortScreen() { return _screenSize.Y / _screenSize.X < 2; }
  static SafeAreaMeta GetSafeArea();
  // Where popups may lie: the visible part above a banner, with a little air around them.
  static Engine::Rect GetFreeArea();
  static void SetBannerTop(float height) { _bannerTop = height; }  // above the lower edge; 0: there is none

  // What the component does when it is created or enabled again.
  static void Fit();

  void OnCreated() override { Fit(); }
  void OnEnabled() override { Fit(); }

 private:
  static inline float _screenRatio = StandardWidth / StandardHeight;
  static inline float _viewRatio = StandardWidth / StandardHeight;
  static inline Engine::Vec2 _screenSize{StandardWidth, StandardHeight};
  static inline float _currentHeight = StandardHeight;
  static inline float _heightRatio = 1;
  static inline float _bannerTop = 0;
};

}  // namespace Framework
