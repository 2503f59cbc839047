#pragma once

#include "engine/scene/Node.h"
#include "events/survey/SurveyPictureView.h"

namespace Events {

// The large picture of a question, or a hint as long as there is none.
class UserSurveyChoiceBigImage : public Engine::Component {
 public:
  void Show(const std::string& fileName) {
    des->SetActive(fileName.empty());
    picture->Show(fileName);
  }
  float Height() const { return bg->Size().Y; }

  static void Describe(Engine::TypeBuilder<UserSurveyChoiceBigImage>& type) {
    using T = UserSurveyChoiceBigImage;
    type.Members<&T::bg, &T::picture, &T::des>();
  }

 private:
  Engine::Ref<Engine::SpriteView> bg;
  Engine::Ref<SurveyPictureView> picture;
  Engine::Ref<Engine::Node> des;
};

}  // namespace Events
