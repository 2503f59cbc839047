/*
 * Stacks the answers downwards from top and returns the cell's height.
 */
#include "events/survey/UserSurveyOnlyTextItem.h"

namespace Events {

float UserSurveyOnlyTextItem::StackAnswers(const UserSurveyQuestionMeta& question, float top) {
  for (const SurveyAnswer& answer : question.Answers) {
    const auto& item = static_cast<const UserSurveyTextChoiceItem&>(AddItem(*_tempItem, answer.Text));
    item.Owner()->SetLocalPosition({0, -top - item.Height() / 2});
    top += item.Height() + _space;
  }
  // The loop adds a space after the last answer too: from 1, two answers of height 0.6 reach 2.5,
  // so the cell takes 2.5 - 0.15 + 1 = 3.35.
  return top - _space + _bottomPadding;
}

void UserSurveyOnlyTextItem::Describe(Engine::TypeBuilder<UserSurveyOnlyTextItem>& type) {
  using T = UserSurveyOnlyTextItem;
  type.Members<&T::_topPadding, &T::_bottomPadding, &T::_space, &T::_tempItem>();
}

}  // namespace Events
