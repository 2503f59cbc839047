#pragma once

#include "events/race/WaterRacePopupBase.h"

namespace Events {

// Invites the player to the race, with a few boats that row it. PopupManager::Instance().Push<WaterRaceJoinPopup>()
class WaterRaceJoinPopup : public WaterRacePopupBase {
 public:
  static void Describe(Engine::TypeBuilder<WaterRaceJoinPopup>& type);

 protected:
  void ShowRace() override;

 private:
  void StartButtonPressed();
};

}  // namespace Events
