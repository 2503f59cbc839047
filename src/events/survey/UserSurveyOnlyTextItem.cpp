#include "events/survey/UserSurveyOnlyTextItem.h"

namespace Events {

float UserSurveyOnlyTextItem::StackAnswers(const UserSurveyQuestionMeta& question, float top) {
  for (const SurveyAnswer& answer : question.Answers) {
    const auto& item = static_cast<const UserSurveyTextChoiceItem&>(AddItem(*tempItem, answer.Text));
    item.Owner()->SetLocalPosition({0, -top - item.Height() / 2});
    top += item.Height() + space;
  }
  return top - space + bottomPadding;
}

void UserSurveyOnlyTextItem::Describe(Engine::TypeBuilder<UserSurveyOnlyTextItem>& type) {
  type.Member("topPadding", &UserSurveyOnlyTextItem::topPadding);
  type.Member("bottomPadding", &UserSurveyOnlyTextItem::bottomPadding);
  type.Member("space", &UserSurveyOnlyTextItem::space);
  type.Member("tempItem", &UserSurveyOnlyTextItem::tempItem);
}

}  // namespace Events
