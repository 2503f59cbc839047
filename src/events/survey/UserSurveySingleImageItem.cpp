#include "events/survey/UserSurveySingleImageItem.h"

namespace Events {

float UserSurveySingleImageItem::LayOut(const UserSurveyQuestionMeta& question) {
  mainImage->Show(question.Image);
  const float height = mainImage->Height();
  mainImage->Owner()->SetLocalPosition({0, -topPadding - height / 2});
  return StackAnswers(question, topPadding + height + imageAndTextSpace);
}

void UserSurveySingleImageItem::Describe(Engine::TypeBuilder<UserSurveySingleImageItem>& type) {
  type.Base<UserSurveyOnlyTextItem>();
  type.Members<&UserSurveySingleImageItem::imageAndTextSpace, &UserSurveySingleImageItem::mainImage>();
}

}  // namespace Events
