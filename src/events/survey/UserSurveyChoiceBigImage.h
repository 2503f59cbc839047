#pragma once

#include "engine/scene/Node.h"
#include "events/survey/SurveyPictureView.h"

namespace Events {

// The large picture of a question, or a hint as long as there is none.
class UserSurveyChoiceBigImage : public Engine::Component {
 public:
  void Show(const std::string& fileName) {
    _des->SetActive(fileName.empty());
    _picture->Show(fileName);
  }
  float Height() const { return _bg->Size().Y; }

  static void Describe(Engine::TypeBuilder<UserSurveyChoiceBigImage>& type) {
    using T = UserSurveyChoiceBigImage;
    type.Members<&T::_bg, &T::_picture, &T::_des>();
  }

 private:
  Engine::Ref<Engine::SpriteView> _bg;
  Engine::Ref<SurveyPictureView> _picture;
  Engine::Ref<Engine::Node> _des;
};

}  // namespace Events
