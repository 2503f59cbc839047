/*
 * Reuses the stacking of the text cell and moves its start below the picture.
 */
#pragma once

#include "events/survey/UserSurveyChoiceBigImage.h"
#include "events/survey/UserSurveyOnlyTextItem.h"

namespace Events {

// Answers in words below a picture.
class UserSurveySingleImageItem : public UserSurveyOnlyTextItem {
 public:
  // Here the padding lies above the picture, so it replaces the base's 1.
  UserSurveySingleImageItem() { _topPadding = 0.435f; }
  static void Describe(Engine::TypeBuilder<UserSurveySingleImageItem>& type);

 protected:
  float LayOut(const UserSurveyQuestionMeta& question) override;

 private:
  float _imageAndTextSpace = 0.1f;
  Engine::Ref<UserSurveyChoiceBigImage> _mainImage;
};

}  // namespace Events
