#pragma once

#include "engine/draw/SpriteView.h"

namespace Events {

// Shows a picture that came with a survey, as large as fits. One that is missing or damaged stays away.
class SurveyPictureView : public Engine::Component {
 public:
  void Show(const std::string& fileName);  // none: an empty name

  static void Describe(Engine::TypeBuilder<SurveyPictureView>& type);

 private:
  void ShowLoaded(const std::string& fileName, const Engine::Texture::Ptr& texture);

  Engine::Ref<Engine::SpriteView> _sprite;
  Engine::Vec2 _space;

  std::string _fileName;  // the last one asked for
};

}  // namespace Events
