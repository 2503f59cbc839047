#pragma once

#include "engine/base/Vec2.h"

namespace UiKit {

// The margins of the screen that a notch or a bar of the system covers. This platform reports none.
class SafeAreaUtil {
 public:
  struct SafeAreaInsets {
    float top = 0;
    float bottom = 0;
    float left = 0;
    float right = 0;
  };

  static SafeAreaInsets GetSafeAreaInsets() { return {}; }  // pixels
  static SafeAreaInsets GetSafeAreaInsetsRatio();           // parts of the screen's height and width
  static Engine::Vec2 GetScreenSize();                      // pixels
};

}  // namespace UiKit
