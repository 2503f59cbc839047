#pragma once

#include "events/survey/UserSurveyCell.h"
#include "events/survey/UserSurveyChoiceBigImage.h"
#include "events/survey/UserSurveyImageChoiceItem.h"

namespace Events {

// A row of pictures for answers; the one chosen shows large above them.
class UserSurveyOnlyImageItem : public UserSurveyCell {
 public:
  static void Describe(Engine::TypeBuilder<UserSurveyOnlyImageItem>& type);

 protected:
  float LayOut(const UserSurveyQuestionMeta& question) override;
  void Select(int answer) override;

 private:
  Engine::Ref<Engine::SpriteView> _bg;  // as high as the whole cell
  Engine::Ref<UserSurveyChoiceBigImage> _bigImage;
  Engine::Ref<UserSurveyImageChoiceItem> _choiceTemp;
  float _choiceWidth = 2.13f;
  float _space = 0.04f;  // between two pictures

  std::vector<std::string> _pictures;
};

}  // namespace Events
