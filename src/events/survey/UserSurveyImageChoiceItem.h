/*
 * Takes the answer's content as a picture file name and hands it to a SurveyPictureView, while the
 * base class handles the tap and the selected look.
 */
#pragma once

#include "events/survey/SurveyPictureView.h"
#include "events/survey/UserSurveyBaseChoiceItem.h"

namespace Events {

// A picture for an answer.
class UserSurveyImageChoiceItem : public UserSurveyBaseChoiceItem {
 public:
  static void Describe(Engine::TypeBuilder<UserSurveyImageChoiceItem>& type) {
    type.Base<UserSurveyBaseChoiceItem>();
    type.Members<&UserSurveyImageChoiceItem::_picture>();
  }

 protected:
  void ShowContent(const std::string& content) override { _picture->Show(content); }

 private:
  Engine::Ref<SurveyPictureView> _picture;
};

}  // namespace Events
