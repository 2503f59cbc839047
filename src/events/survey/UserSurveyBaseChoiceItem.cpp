/*
 * Starts an answer unselected and passes taps to the callback given in Init.
 */
#include "events/survey/UserSurveyBaseChoiceItem.h"

namespace Events {

void UserSurveyBaseChoiceItem::Init(const std::string& content, Engine::Action clicked) {
  _clicked = std::move(clicked);
  SetSelected(false);
  ShowContent(content);
}

void UserSurveyBaseChoiceItem::OnClick() {
  // A tap on the chosen answer is ignored, so it is not reported twice.
  if (!_selectedLook->IsActive()) _clicked();
}

void UserSurveyBaseChoiceItem::Describe(Engine::TypeBuilder<UserSurveyBaseChoiceItem>& type) {
  type.Members<&UserSurveyBaseChoiceItem::_selectedLook, &UserSurveyBaseChoiceItem::OnClick>();
}

}  // namespace Events
