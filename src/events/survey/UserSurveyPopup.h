/*
 * Has two buttons that both close the popup; the shared param then tells the flow whether to go on
 * to the questions.
 */
#pragma once

#include "events/rules/survey/UserSurveyPopupParam.h"
#include "framework/popup/PopupBaseV2.h"

namespace Events {

// Asks the player for answers.
class UserSurveyPopup : public Framework::PopupBaseV2<UserSurveyPopupParam> {
 public:
  static void Describe(Engine::TypeBuilder<UserSurveyPopup>& type);

 protected:
  void OnInit() override;

 private:
  void CloseButtonPressed();
  void ContinueButtonPressed();
};

}  // namespace Events
