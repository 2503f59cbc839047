#include "uikit/screen/SafeAreaUtil.h"

#include "engine/draw/Screen.h"

namespace UiKit {

Engine::Vec2 SafeAreaUtil::GetScreenSize() { return Engine::Screen::Instance().PixelSize(); }

SafeAreaUtil::SafeAreaInsets SafeAreaUtil::GetSafeAreaInsetsRatio() {
  const SafeAreaInsets insets = GetSafeAreaInsets();
  const Engine::Vec2 screen = GetScreenSize();
  return {insets.top / screen.Y, insets.bottom / screen.Y, insets.left / screen.X, insets.right / screen.X};
}

}  // namespace UiKit
