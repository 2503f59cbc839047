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
  using T = UserSurveyOnlyTextItem;
  type.Members<&T::topPadding, &T::bottomPadding, &T::space, &T::tempItem>();
}

}  // namespace Events
