#pragma once

#include "engine/base/Vec2.h"

namespace UiKit {

// Screens to try views on: with a notch, upright and lying.
enum class SafeAreaUtilTestType { Normal = 0, iPhoneProPortrait = 1, iPhoneProLandscape = 2 };

struct SafeAreaUtilModel {
  SafeAreaUtilTestType TestType = SafeAreaUtilTestType::Normal;
};

// The margins of the screen that a notch or a bar of the system covers. This platform has none but those of the model.
class SafeAreaUtil {
 public:
  struct SafeAreaInsets {
    float top = 0;
    float bottom = 0;
    float left = 0;
    float right = 0;
  };

  static inline SafeAreaUtilModel model;  // for whoever works on views

  static SafeAreaInsets GetSafeAreaInsets();       // pixels
  static SafeAreaInsets GetSafeAreaInsetsRatio();  // parts of the screen's height and width
  static Engine::Vec2 GetScreenSize();             // pixels
};

}  // namespace UiKit
