#pragma once

#include <optional>
#include <string>

#include "player/config/SurveyChance.h"
#include "player/reward/Reward2.h"

namespace Events {

// One survey and the occasion on which it is offered.
struct SurveyMeta {
  int SurveyId = 0;
  std::string SurveyJsonId;               // names its document
  std::optional<Player::Reward2> Reward;  // none for the basic survey
  Player::SurveyChance SurveyChance = Player::SurveyChance::Unknown;
  int SurveyChanceParam = 0;  // a level or a number of story scenes
};

}  // namespace Events
