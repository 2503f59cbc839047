#pragma once

#include "events/survey/UserSurveyCell.h"
#include "events/survey/UserSurveyTextChoiceItem.h"

namespace Events {

// Answers in words, one below the other.
class UserSurveyOnlyTextItem : public UserSurveyCell {
 public:
  static void Describe(Engine::TypeBuilder<UserSurveyOnlyTextItem>& type);

 protected:
  float LayOut(const UserSurveyQuestionMeta& question) override { return StackAnswers(question, _topPadding); }
  float StackAnswers(const UserSurveyQuestionMeta& question, float top);  // answers where the cell ends

  float _topPadding = 1;

 private:
  float _bottomPadding = 1;
  float _space = 0.15f;  // between two answers
  Engine::Ref<UserSurveyTextChoiceItem> _tempItem;
};

}  // namespace Events
