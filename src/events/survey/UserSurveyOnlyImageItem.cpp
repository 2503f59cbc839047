#include "events/survey/UserSurveyOnlyImageItem.h"

#include <algorithm>

namespace Events {

float UserSurveyOnlyImageItem::LayOut(const UserSurveyQuestionMeta& question) {
  bigImage->Show("");
  _pictures = question.GetPictures();
  const auto count = static_cast<float>(_pictures.size());
  const float width = choiceWidth * count + space * (count - 1);
  const float scale = std::min(1.0f, bg->Size().X / width);
  float x = (choiceWidth - width) / 2;
  for (const std::string& picture : _pictures) {
    Engine::Node& item = *AddItem(*choiceTemp, picture).Owner();
    item.SetLocalPosition({x * scale, choiceTemp->Owner()->LocalPosition().Y});
    item.SetLocalScale(scale);
    x += choiceWidth + space;
  }
  return bg->Size().Y;
}

void UserSurveyOnlyImageItem::Select(int answer) {
  bigImage->Show(_pictures[answer]);
  UserSurveyCell::Select(answer);
}

void UserSurveyOnlyImageItem::Describe(Engine::TypeBuilder<UserSurveyOnlyImageItem>& type) {
  using T = UserSurveyOnlyImageItem;
  type.Members<&T::bg, &T::bigImage, &T::choiceTemp, &T::choiceWidth, &T::space>();
}

}  // namespace Events
