/*
 * Lays the pictures of a question out in one centred row and shows the chosen one large.
 */
#include "events/survey/UserSurveyOnlyImageItem.h"

#include <algorithm>

namespace Events {

float UserSurveyOnlyImageItem::LayOut(const UserSurveyQuestionMeta& question) {
  _bigImage->Show("");
  _pictures = question.GetPictures();
  const auto count = static_cast<float>(_pictures.size());
  const float width = _choiceWidth * count + _space * (count - 1);
  // Rows that fit keep their size; wider ones shrink to the background's width.
  const float scale = std::min(1.0f, _bg->Size().X / width);
  // Positions are centres: three pictures take 3 * 2.13 + 2 * 0.04 = 6.47, so x runs -2.17, 0,
  // 2.17.
  float x = (_choiceWidth - width) / 2;
  for (const std::string& picture : _pictures) {
    Engine::Node& item = *AddItem(*_choiceTemp, picture).Owner();
    item.SetLocalPosition({x * scale, _choiceTemp->Owner()->LocalPosition().Y});
    item.SetLocalScale(scale);
    x += _choiceWidth + _space;
  }
  return _bg->Size().Y;
}

void UserSurveyOnlyImageItem::Select(int answer) {
  _bigImage->Show(_pictures[answer]);
  UserSurveyCell::Select(answer);
}

void UserSurveyOnlyImageItem::Describe(Engine::TypeBuilder<UserSurveyOnlyImageItem>& type) {
  using T = UserSurveyOnlyImageItem;
  type.Members<&T::_bg, &T::_bigImage, &T::_choiceTemp, &T::_choiceWidth, &T::_space>();
}

}  // namespace Events
