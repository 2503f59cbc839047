/*
 * Fits an answer's frame, selected look and touch area to the height its words need, while the
 * width stays the frame's.
 */
#include "events/survey/UserSurveyTextChoiceItem.h"

#include "engine/input/BoxArea.h"

namespace Events {

void UserSurveyTextChoiceItem::ShowContent(const std::string& content) {
  _text->SetText(content);
  // The text is set before this, because the height is measured from it.
  const Engine::Vec2 size{_frame->Size().X, _text->PreferredSize(_text->Box().X).Y + 2 * _margin};
  _frame->SetSize(size);
  _selectedLook->Get<Engine::SpriteView>()->SetSize(size);
  Owner()->Get<Engine::BoxArea>()->SetSize(size);
}

void UserSurveyTextChoiceItem::Describe(Engine::TypeBuilder<UserSurveyTextChoiceItem>& type) {
  using T = UserSurveyTextChoiceItem;
  type.Base<UserSurveyBaseChoiceItem>();
  type.Members<&T::_text, &T::_frame, &T::_margin>();
}

}  // namespace Events
