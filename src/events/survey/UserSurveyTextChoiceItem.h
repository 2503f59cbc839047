#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/text/TextView.h"
#include "events/survey/UserSurveyBaseChoiceItem.h"

namespace Events {

// An answer in words, as high as they need.
class UserSurveyTextChoiceItem : public UserSurveyBaseChoiceItem {
 public:
  float Height() const { return _frame->Size().Y; }

  static void Describe(Engine::TypeBuilder<UserSurveyTextChoiceItem>& type);

 protected:
  void ShowContent(const std::string& content) override;

 private:
  Engine::Ref<Engine::TextView> _text;
  Engine::Ref<Engine::SpriteView> _frame;
  float _margin = 0.67f;  // above and below the text
};

}  // namespace Events
