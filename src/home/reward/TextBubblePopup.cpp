/*
 * Shows a text bubble and reports its closing once, whether a tap or something else switched the
 * node off.
 */
#include "home/reward/TextBubblePopup.h"

namespace Home {

void TextBubblePopup::Show(const std::string& text, Engine::Vec2 inputPosition, Engine::Action closeCb) {
  _onClose = std::move(closeCb);
  Owner()->SetActive(true);
  _bubble->SetTextAndPos(text, inputPosition);
}

void TextBubblePopup::OnClickClose() { Owner()->SetActive(false); }

void TextBubblePopup::OnDisabled() {
  // _onClose is emptied before the call, so a callback that shows the bubble again does not lose
  // its new one.
  if (const auto closed = std::exchange(_onClose, nullptr)) closed();
}

void TextBubblePopup::Describe(Engine::TypeBuilder<TextBubblePopup>& type) {
  type.Members<&TextBubblePopup::_bubble, &TextBubblePopup::OnClickClose>();
}

}  // namespace Home
