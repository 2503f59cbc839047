/*
 * Fills the text on the same node each time the component is enabled, so a changed language shows
 * only after it is enabled again.
 */
#include "kit/component/LocalizationText.h"

#include "engine/scene/Node.h"
#include "engine/text/TextView.h"
#include "remote/config/LanguageManager.h"

namespace App {

void LocalizationText::OnEnabled() {
  auto* text = Owner()->Get<Engine::TextView>();
  if (text) text->SetText(Remote::LanguageManager::Instance().GetTextWithId(_localizationID, ""));
}

void LocalizationText::Describe(Engine::TypeBuilder<LocalizationText>& type) {
  type.Member("localizationID", &LocalizationText::_localizationID);
}

}  // namespace App
