#include "app/adverts/AdvertStrip.h"

#include <algorithm>
#include <utility>

#include "engine/base/GameTime.h"
#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"
#include "kit/features/IAdverts.h"

using namespace Engine;
using Framework::LayoutControl;

namespace App {

void AdvertStrip::SetShown(bool isShown) {
  Owner()->SetActive(isShown);
  FitScreen();
}

// Below the bars of a level, which keep as much of the screen's unsafe edge free and become smaller in low windows.
void AdvertStrip::FitScreen() {
  constexpr float insetShare = 0.48f;
  constexpr float room = 1.2f;
  const float scale = std::min(1.0f, LayoutControl::GetLayoutY(room));
  const float height = scale * IAdverts::BannerHeight;
  const float inset = insetShare * LayoutControl::GetSafeArea().Bottom();
  Owner()->SetLocalScale(scale);
  _screenHeight = LayoutControl::GetScreenSize().Y;
  Owner()->SetLocalPosition({0, inset + height / 2 - _screenHeight / 2});
  LayoutControl::SetBannerTop(Owner()->IsActive() ? inset + height : 0);
}

void AdvertStrip::SetAdvert(const AdvertAnswer& advert) {
  _advert = advert;
  _isSeen = false;
  _shownSeconds = 0;
  _picture->SetActive(true);
}

bool AdvertStrip::TakeImpression() { return _advert && Owner()->IsActive() && !std::exchange(_isSeen, true); }

// A page that covers the banner stops the game's time, and so this count.
void AdvertStrip::OnUpdate() {
  _shownSeconds += GameTime::Delta();
  if (_shownSeconds < RefreshSeconds || !RefreshesItself) return;
  _shownSeconds = 0;
  RefreshDue();
}

void AdvertStrip::OnLateUpdate() {
  if (_screenHeight != LayoutControl::GetScreenSize().Y) FitScreen();
}

void AdvertStrip::Describe(TypeBuilder<AdvertStrip>& type) {
  type.Members<&AdvertStrip::_picture, &AdvertStrip::OnTapped>();
}

}  // namespace App
