/*
 * Shows a message with up to two actions and runs the one chosen. A new Show while it is open
 * replaces the text and both actions.
 */
#include "tools/editor/dialogs/ConfirmAlert.h"

namespace Tools {

void ConfirmAlert::Show(const std::string& text, Engine::Action affirmative, Engine::Action negative) {
  if (!_instance) return;
  _instance->_message->SetText(text);
  _instance->_affirmative = std::move(affirmative);
  _instance->_negative = std::move(negative);
  _instance->Open();
}

void ConfirmAlert::End(const Engine::Action& chosen) {
  // A copy, because chosen refers to one of the two members cleared next.
  const Engine::Action action = chosen;
  _affirmative = nullptr;
  _negative = nullptr;
  Close();
  if (action) action();
}

void ConfirmAlert::Describe(Engine::TypeBuilder<ConfirmAlert>& type) {
  using T = ConfirmAlert;
  type.Members<&T::_message, &T::InvokeAffirmativeAction, &T::InvokeNegtiveAction>();
}

}  // namespace Tools
