#pragma once

#include "events/rules/survey/SurveyMeta.h"
#include "player/config/ConfigServerSurveyRawMeta.h"
#include "player/events/LoopInfo.h"
#include "player/events/records/UserSurveyRecord.h"

namespace Events {

// A row of the surveys' table with what the player has made of it.
struct Survey {
  explicit Survey(const Player::ConfigServerSurveyRawMeta& row);

  SurveyMeta Meta;
  Player::LoopInfo Window;  // only of a survey with a fixed entrance
  int Priority;             // among those the smallest comes first

  Player::UserSurveyStatus GetStatus() const;
};

}  // namespace Events
