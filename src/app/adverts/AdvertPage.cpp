/*
 * Counts an advert down in real time and calls back once when it has ended and once when it is
 * closed; Open starts it, OnUpdate counts, and a closing goes through OnCloseClicked.
 */
#include "app/adverts/AdvertPage.h"

#include <cmath>

#include "engine/base/GameTime.h"
#include "engine/device/AppEvents.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"

using namespace Engine;

namespace App {

void AdvertPage::Open(double length, bool isRewarded) {
  _length = length;
  _close->SetActive(isRewarded);
  _advert->SetActive(true);
  AppEvents::Instance().Closing.Add(Bind(this, &AdvertPage::OnCloseClicked));  // a question would lie below it
}

void AdvertPage::OnUpdate() {
  if (!_advert->IsActive()) return;
  _passed += GameTime::RealDelta();
  // Rounded up: of a length of 4 with 2.3 passed, 1.7 is left and 2 is shown.
  const int rest = static_cast<int>(std::ceil(_length - _passed));
  _countdown->SetActive(!IsAtEnd());
  _seconds->SetText(std::to_string(rest));
  _end->SetActive(IsAtEnd());
  if (!IsAtEnd()) return;
  _close->SetActive(true);
  // Later frames come here again; the exchange lets the callback run only once.
  if (const auto ended = std::exchange(Ended, nullptr)) ended();
  if (!Screen::Instance().IsDrawing()) OnCloseClicked();
}

void AdvertPage::OnCloseClicked() {
  // Taken out first, so a second closing finds nothing to call.
  const auto closed = std::exchange(Closed, nullptr);
  Owner()->SetActive(false);
  Owner()->Destroy();
  if (closed) closed();
}

void AdvertPage::Describe(TypeBuilder<AdvertPage>& type) {
  using T = AdvertPage;
  type.Members<&T::_advert, &T::_countdown, &T::_seconds, &T::_end, &T::_close, &T::OnTapped, &T::OnCloseClicked>();
}

}  // namespace App
