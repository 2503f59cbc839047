/*
 * Shows the farewell text and at once claims the finish task, with no prize attached.
 */
#include "events/race/WaterRaceFinishPopup.h"

#include "events/rules/engine/ActivityClaim.h"

namespace Events {

void WaterRaceFinishPopup::ShowRace() {
  ShowDescription(151606, "Water Race has finished! See you");
  ActivityClaim::Claim(Player::ActivityType::WaterRace, WaterRaceSystem::FinishTaskID, 0, {});
}

}  // namespace Events
