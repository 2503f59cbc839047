/*
 * Shows a survey picture scaled to its space; the sprite stays empty until the load succeeds.
 */
#include "events/survey/SurveyPictureView.h"

#include <algorithm>

#include "events/rules/survey/SurveyFiles.h"

namespace Events {

void SurveyPictureView::Show(const std::string& fileName) {
  _fileName = fileName;
  _sprite->SetTexture(nullptr);
  const auto path = SurveyFiles::PathOf(fileName);
  if (!path) return;
  const Engine::Ref<SurveyPictureView> self(this);
  Engine::Texture::Load(*path, [self, fileName](const Engine::Texture::Ptr& texture) {
    if (self && texture) self->ShowLoaded(fileName, texture);
  });
}

void SurveyPictureView::ShowLoaded(const std::string& fileName, const Engine::Texture::Ptr& texture) {
  // A slow load may end after a newer Show; its name no longer matches and it is dropped.
  if (fileName != _fileName) return;
  _sprite->SetTexture(texture);
  const Engine::Vec2 size = _sprite->GetSprite()->Size();
  // The smaller ratio keeps the proportions: 400 by 200 in a space of 4 by 4 becomes 4 by 2.
  _sprite->SetSize(size * std::min(_space.X / size.X, _space.Y / size.Y));
}

void SurveyPictureView::Describe(Engine::TypeBuilder<SurveyPictureView>& type) {
  type.Members<&SurveyPictureView::_sprite, &SurveyPictureView::_space>();
}

}  // namespace Events
