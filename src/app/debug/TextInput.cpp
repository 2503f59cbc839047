/*
 * Keeps a text that typing changes at its end and shows it with a blinking cursor during the edit.
 * A tap subscribes to the global input events and StopEdit unsubscribes; _isEditing keeps either
 * from happening twice. The cursor is drawn into _shown and stays out of _text.
 */
#include "app/debug/TextInput.h"

#include <cmath>

#include "engine/base/GameTime.h"
#include "engine/input/Input.h"
#include "engine/scene/Node.h"

using namespace Engine;

namespace App {

void TextInput::SetText(std::string text) {
  _text = std::move(text);
  _shown->SetText(_text);
  _hint->SetActive(_text.empty());
}

void TextInput::OnPointerClick(const PointerEvent&) {
  if (std::exchange(_isEditing, true)) return;
  Input::Instance().TextTyped.Add(Bind(this, &TextInput::OnTyped));
  Input::Instance().KeyPressed.Add(Bind(this, &TextInput::OnKey));
}

bool TextInput::StopEdit() {
  if (!std::exchange(_isEditing, false)) return false;
  Input::Instance().TextTyped.Remove(Bind(this, &TextInput::OnTyped));
  Input::Instance().KeyPressed.Remove(Bind(this, &TextInput::OnKey));
  // Takes away a cursor that the last update may have drawn.
  _shown->SetText(_text);
  return true;
}

void TextInput::OnUpdate() {
  if (!_isEditing) return;
  const Input& input = Input::Instance();
  // No touch counts as one on the field itself, so the edit goes on. A touch that hits nothing, or
  // a node outside the field, ends it just as Return does.
  const Node* touched = input.TouchCount() > 0 ? Input::HitTest(input.TouchPosition(0)) : Owner();
  if (!touched || !touched->IsBelow(Owner())) return OnKey("Return");
  const bool isCursorShown = std::fmod(GameTime::RealNow(), 1.0) < 0.5;
  _shown->SetText(_text + (isCursorShown ? "|" : ""));
}

void TextInput::OnKey(const std::string& key) {
  if (key == "Return") {
    // Ended is told once for each edit, and not when the field is disabled, which calls StopEdit
    // directly.
    if (StopEdit() && Ended) Ended();
  } else if (key == "Backspace" && !_text.empty()) {
    // In UTF-8 the later bytes of a letter have the form 10xxxxxx. For "é", bytes C3 A9, the loop
    // steps back from A9 to C3 and both are cut.
    size_t last = _text.size() - 1;
    while (last > 0 && (_text[last] & 0xC0) == 0x80) --last;  // the whole letter
    Change(_text.substr(0, last));
  }
}

void TextInput::Change(std::string text) {
  SetText(std::move(text));
  if (Changed) Changed(_text);
}

void TextInput::Describe(TypeBuilder<TextInput>& type) {
  type.Member("Shown", &TextInput::_shown);
  type.Member("Hint", &TextInput::_hint);
}

}  // namespace App
