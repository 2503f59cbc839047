#include "framework/layout/LayoutControl.h"

#include <utility>

#include "engine/device/DeviceProfile.h"
#include "engine/draw/Screen.h"
#include "framework/popup/PopupManager.h"

namespace Framework {

void LayoutControl::Fit() { Engine::Screen::Instance().Fit(); }

// Popups are fitted before the views in them, which ask for their scale, and again after them, since some are as high
// as their views.
void LayoutControl::OnUpdate() {
  PopupManager& popups = PopupManager::Instance();
  const bool isNew = !Engine::Screen::Instance().IsFitted() && popups.CanFitAnew();
  if (isNew) Fit();
  if (std::exchange(_isPopupsTurn, isNew) || isNew) popups.FitAnew();
}

Engine::Vec2 LayoutControl::GetScreenSize() {
  const Engine::Screen& screen = Engine::Screen::Instance();
  return {screen.View().Width, screen.PageHeight()};
}

SafeAreaMeta LayoutControl::GetSafeArea() {
  const Engine::DeviceProfile device = Engine::DeviceProfile::Current();
  // Views are tuned to the two being this way round.
  return {static_cast<float>(device.SafeAreaBottom) / 100, static_cast<float>(device.SafeAreaTop) / 100,
          static_cast<float>(device.SafeAreaLeft) / 100, static_cast<float>(device.SafeAreaRight) / 100};
}

Engine::Rect LayoutControl::GetFreeArea() {
  constexpr float air = 0.15f;
  const Engine::Vec2 screen = GetScreenSize();
  const float bottom = _bannerTop + air - screen.Y / 2;
  return {air - screen.X / 2, bottom, screen.X - 2 * air, screen.Y / 2 - air - bottom};
}

}  // namespace Framework
