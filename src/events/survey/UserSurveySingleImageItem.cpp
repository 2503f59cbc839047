/*
 * Places the picture at the top and stacks the answers below it.
 */
#include "events/survey/UserSurveySingleImageItem.h"

namespace Events {

float UserSurveySingleImageItem::LayOut(const UserSurveyQuestionMeta& question) {
  _mainImage->Show(question.Image);
  const float height = _mainImage->Height();
  _mainImage->Owner()->SetLocalPosition({0, -_topPadding - height / 2});
  // With the default spaces, a picture 4 high is centred at -2.435 and the answers begin at 0.435
  // + 4 + 0.1 = 4.535.
  return StackAnswers(question, _topPadding + height + _imageAndTextSpace);
}

void UserSurveySingleImageItem::Describe(Engine::TypeBuilder<UserSurveySingleImageItem>& type) {
  type.Base<UserSurveyOnlyTextItem>();
  type.Members<&UserSurveySingleImageItem::_imageAndTextSpace, &UserSurveySingleImageItem::_mainImage>();
}

}  // namespace Events
