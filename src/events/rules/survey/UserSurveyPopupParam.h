#pragma once

#include <vector>

#include "engine/base/Delegate.h"
#include "events/rules/survey/SurveyMeta.h"
#include "events/rules/survey/UserSurveyQuestionMeta.h"

namespace Events {

// A survey that is about to be shown.
struct UserSurveyPopupParam {
  SurveyMeta Survey;
  std::vector<UserSurveyQuestionMeta> Questions;  // at least one
  int FinishedCount = 0;                          // questions that are answered already
  Engine::Action FinishCb;                        // when the survey's popups are over

  bool GoesOn = false;  // a popup writes here that the player has come to its end

  // A survey behind the icon that was left goes on at once; all others begin with their introduction.
  bool IsResumed() const { return Survey.SurveyChance == Player::SurveyChance::FixedEntrance && FinishedCount > 0; }
};

}  // namespace Events
