#pragma once

#include "events/rules/survey/UserSurveyPopupParam.h"

namespace Events {

// Leads through a survey: its introduction, its questions, its reward. finished is called once, wherever the player
// leaves it.
class UserSurveyFlow {
 public:
  // The survey that is due after a level or a story scene, if any.
  static void TryToShowUserSurvey(Engine::Action finished);
  // finishedCount: questions that were answered before.
  static void ShowUserSurveyPopup(const SurveyMeta& survey, int finishedCount, Engine::Action finished);

 private:
  using Param = std::shared_ptr<UserSurveyPopupParam>;

  static void ShowIntroduction(const Param& param);
  static void ShowQuestions(const Param& param);
  static void ShowReward(const Param& param);
};

}  // namespace Events
