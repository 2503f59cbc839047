#include "events/survey/UserSurveyTextChoiceItem.h"

#include "engine/input/BoxArea.h"

namespace Events {

void UserSurveyTextChoiceItem::ShowContent(const std::string& content) {
  text->SetText(content);
  const Engine::Vec2 size{frame->Size().X, text->PreferredSize(text->Box().X).Y + 2 * margin};
  frame->SetSize(size);
  selectedLook->Get<Engine::SpriteView>()->SetSize(size);
  Owner()->Get<Engine::BoxArea>()->SetSize(size);
}

void UserSurveyTextChoiceItem::Describe(Engine::TypeBuilder<UserSurveyTextChoiceItem>& type) {
  using T = UserSurveyTextChoiceItem;
  type.Base<UserSurveyBaseChoiceItem>();
  type.Members<&T::text, &T::frame, &T::margin>();
}

}  // namespace Events
