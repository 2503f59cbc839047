#include "framework/layout/LayoutControl.h"

#include "engine/device/DeviceProfile.h"
#include "engine/draw/Screen.h"

namespace Framework {

void LayoutControl::Fit() {
  Engine::Screen& screen = Engine::Screen::Instance();
  screen.Fit();
  const Engine::Vec2 pixels = screen.PixelSize();
  _screenRatio = pixels.X / pixels.Y;
  _viewRatio = _screenRatio > PadRatio ? PadWidth / PadHeight : _screenRatio;
  _currentHeight = StandardWidth / _viewRatio;
  _heightRatio = _currentHeight / StandardHeight;
  _screenSize = {_currentHeight * _screenRatio, _currentHeight};
}

SafeAreaMeta LayoutControl::GetSafeArea() {
  const Engine::DeviceProfile device = Engine::DeviceProfile::Current();
  // Views are tuned to the two being this way round.
  return {static_cast<float>(device.SafeAreaBottom) / 100, static_cast<float>(device.SafeAreaTop) / 100,
          static_cast<float>(device.SafeAreaLeft) / 100, static_cast<float>(device.SafeAreaRight) / 100};
}

Engine::Rect LayoutControl::GetFreeArea() {
  constexpr float air = 0.15f;
  const float bottom = _bannerTop + air - _screenSize.Y / 2;
  return {air - _screenSize.X / 2, bottom, _screenSize.X - 2 * air, _screenSize.Y / 2 - air - bottom};
}

}  // namespace Framework
