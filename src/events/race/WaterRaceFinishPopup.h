#pragma once

#include "events/race/WaterRacePopupBase.h"

namespace Events {

// Takes leave of a player whom the race has brought nothing. The race is closed as the popup opens.
class WaterRaceFinishPopup : public WaterRacePopupBase {
 public:
  static void Describe(Engine::TypeBuilder<WaterRaceFinishPopup>& type) { type.Base<WaterRacePopupBase>(); }

 protected:
  void ShowRace() override;
};

}  // namespace Events
