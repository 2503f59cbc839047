/*
 * Shows the star count through the View change source and remembers which count it last passed on,
 * so that its owner can tell whether the player has more stars by now.
 */
#include "home/bars/StarViewText.h"

#include "kit/features/IStoryFeatures.h"

namespace Home {

void StarViewText::OnCreated() {
  MultipleSourcesMono::OnCreated();
  AddChangeSource(Framework::ChangeSource::View);
  UpdateIcon();
}

void StarViewText::ForceUpdateIgnoreSource(const std::string& text) {
  if (_numText) _numText->SetText(text);
}

void StarViewText::UpdateIcon() {
  _shownCount = App::IStoryFeatures::Current().GetStarCount();
  UpdateFromSource(std::to_string(_shownCount), Framework::ChangeSource::View);
}

void StarViewText::Describe(Engine::TypeBuilder<StarViewText>& type) {
  type.Members<&StarViewText::_numText>();
  // Registered under a name that differs from the C++ method, so renaming the method must leave
  // this string alone.
  type.Method("UpdateFormAnim", &StarViewText::UpdateIcon);
}

}  // namespace Home
