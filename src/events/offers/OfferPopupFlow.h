#pragma once

#include "engine/base/Delegate.h"
#include "player/events/ActivityType.h"

namespace Events {

// The popups of the events that sell something, at the tap on an icon or by themselves on the home page.
class OfferPopupFlow {
 public:
  static void Register();

  static void ShowPopup(Player::ActivityType event, Engine::Action closed);

 private:
  // Whether it is time for the popup to come by itself; then that is noted.
  static bool BeginNewcomers();
  static bool BeginWeekend();
  static bool BeginRemoveAd();
};

}  // namespace Events
