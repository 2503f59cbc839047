#include "events/survey/SurveyPictureView.h"

#include <algorithm>

#include "events/rules/survey/SurveyFiles.h"

namespace Events {

void SurveyPictureView::Show(const std::string& fileName) {
  _fileName = fileName;
  sprite->SetTexture(nullptr);
  const auto path = SurveyFiles::PathOf(fileName);
  if (!path) return;
  const Engine::Ref<SurveyPictureView> self(this);
  Engine::Texture::Load(*path, [self, fileName](const Engine::Texture::Ptr& texture) {
    if (self && texture) self->ShowLoaded(fileName, texture);
  });
}

void SurveyPictureView::ShowLoaded(const std::string& fileName, const Engine::Texture::Ptr& texture) {
  if (fileName != _fileName) return;
  sprite->SetTexture(texture);
  const Engine::Vec2 size = sprite->GetSprite()->Size();
  sprite->SetSize(size * std::min(space.X / size.X, space.Y / size.Y));
}

void SurveyPictureView::Describe(Engine::TypeBuilder<SurveyPictureView>& type) {
  type.Members<&SurveyPictureView::sprite, &SurveyPictureView::space>();
}

}  // namespace Events
