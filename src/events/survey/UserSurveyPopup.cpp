/*
 * Reports that the introduction is shown and which button closes it. Only the continue button
 * marks the survey as going on.
 */
#include "events/survey/UserSurveyPopup.h"

#include "events/survey/SurveyReport.h"
#include "framework/popup/PopupManager.h"

namespace Events {

using Framework::PopupManager;

void UserSurveyPopup::OnInit() { SurveyReport::Send("survey_popup_show", Param()->Survey); }

void UserSurveyPopup::CloseButtonPressed() {
  SurveyReport::Send("survey_popup_exit_clicked", Param()->Survey);
  PopupManager::Instance().Pop(this);
}

void UserSurveyPopup::ContinueButtonPressed() {
  SurveyReport::Send("survey_popup_continue_clicked", Param()->Survey);
  // Set before Pop, since the flow's closing callback reads it to choose between the questions and
  // the end.
  Param()->GoesOn = true;
  PopupManager::Instance().Pop(this);
}

void UserSurveyPopup::Describe(Engine::TypeBuilder<UserSurveyPopup>& type) {
  type.Base<PopupBase>();
  type.Members<&UserSurveyPopup::CloseButtonPressed, &UserSurveyPopup::ContinueButtonPressed>();
}

}  // namespace Events
