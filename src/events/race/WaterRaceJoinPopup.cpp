/*
 * Invites to the race and joins it on the start button. ShowRace fills in the number of levels and
 * sets all boats below the popup rowing.
 */
#include "events/race/WaterRaceJoinPopup.h"

#include "engine/scene/Node.h"
#include "events/race/WaterRaceRoleAnimation.h"
#include "events/rules/engine/ActivityClaim.h"

namespace Events {

void WaterRaceJoinPopup::ShowRace() {
  ShowDescription(151602, "Water Race has started! Beat {0} levels before others to win amazing rewards!",
                  std::to_string(Rules().GetMaxProgress()));
  for (auto* boat : Owner()->GetAllInChildren<WaterRaceRoleAnimation>()) boat->PlayNow();
}

void WaterRaceJoinPopup::StartButtonPressed() {
  // The popup closes in any case, but the join task is claimed only while joining is still
  // possible.
  if (State() == Player::ActivityState::CanJoin) {
    ActivityClaim::Claim(Player::ActivityType::WaterRace, WaterRaceSystem::JoinTaskID, 0, {});
  }
  CloseButtonPressed();
}

void WaterRaceJoinPopup::Describe(Engine::TypeBuilder<WaterRaceJoinPopup>& type) {
  type.Base<WaterRacePopupBase>();
  type.Members<&WaterRaceJoinPopup::StartButtonPressed>();
}

}  // namespace Events
