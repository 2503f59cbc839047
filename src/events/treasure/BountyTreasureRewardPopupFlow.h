#pragma once

#include <string>

#include "engine/base/Delegate.h"
#include "player/events/ActivityType.h"

namespace Events {

// The rewards of a treasure hunt come by themselves on the home page, all that wait at once.
class BountyTreasureRewardPopupFlow {
 public:
  // step: as "config_client_flow_chance" names it.
  static void Register(const std::string& step, Player::ActivityType type);

 private:
  static void ShowBountyTreasureIntro(Player::ActivityType type, Engine::Action finished);
  static void ClaimAll(Player::ActivityType type);
};

}  // namespace Events
