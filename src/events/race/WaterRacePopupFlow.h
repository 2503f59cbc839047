#pragma once

#include "engine/base/Delegate.h"

namespace Events {

// Which popup of the race shows, at the tap on its icon or by itself on the home page.
class WaterRacePopupFlow {
 public:
  static void Register();

  static void ShowPopup(Engine::Action closed);  // the one that suits the state of the race
};

}  // namespace Events
