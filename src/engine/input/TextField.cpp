/*
 * Edits a string by typed text and keys and draws it with a blinking caret. Begin hooks the field
 * to the press, text and key events of Input, and End unhooks it. Between them, what is typed or
 * erased goes through SetText to Show, which writes both the view and the hint.
 */
#include "engine/input/TextField.h"

#include <cmath>

#include "engine/base/GameTime.h"
#include "engine/input/Input.h"
#include "engine/scene/Node.h"
#include "engine/text/TextView.h"

namespace Engine {

namespace {
// UTF-8 marks the following bytes of a character as 10xxxxxx. "é" is C3 A9: C3 begins it, A9 does
// not.
bool BeginsCharacter(char byte) { return (static_cast<unsigned char>(byte) & 0xC0) != 0x80; }
}  // namespace

void TextField::Describe(TypeBuilder<TextField>& type) {
  using T = TextField;
  type.Members<&T::_view, &T::_hint>();
  type.Property("Text", &T::Text, &T::SetText);
  type.Members<&T::Limit, &T::Changed, &T::Submitted, &T::Ended>();
}

void TextField::SetText(std::string text) {
  _text = std::move(text);
  Show();
}

void TextField::Begin() {
  if (_isWriting || !IsRunning()) return;
  _isWriting = true;
  Input::Instance().Pressed.Add(Bind(this, &TextField::TakePress));
  Input::Instance().TextTyped.Add(Bind(this, &TextField::Take));
  Input::Instance().KeyPressed.Add(Bind(this, &TextField::TakeKey));
}

void TextField::End() {
  if (!_isWriting) return;
  // Cleared before Show and Ended, so that the caret goes and a handler of Ended that calls End
  // again does nothing.
  _isWriting = false;
  Input::Instance().Pressed.Remove(Bind(this, &TextField::TakePress));
  Input::Instance().TextTyped.Remove(Bind(this, &TextField::Take));
  Input::Instance().KeyPressed.Remove(Bind(this, &TextField::TakeKey));
  Show();
  Ended();
}

void TextField::OnPointerClick(const PointerEvent&) { Begin(); }

void TextField::OnUpdate() {
  if (!_isWriting) return;
  const bool showsCaret = std::fmod(GameTime::RealNow(), 1.0) < 0.5;
  if (showsCaret != _showsCaret) Show();
}

void TextField::TakePress(const PointerEvent& event) {
  if (!event.Hit || !event.Hit->IsBelow(Owner())) End();
}

void TextField::Take(const std::string& typed) {
  std::string text = _text;
  int count = 0;
  for (char byte : text) count += BeginsCharacter(byte);
  for (char byte : typed) {
    count += BeginsCharacter(byte);
    // Counts characters, not bytes: with Limit 3 and "ab", typing "éx" adds both bytes of "é" and
    // stops at "x".
    if (Limit > 0 && count > Limit) break;
    text += byte;
  }
  SetText(std::move(text));
  Changed();
}

void TextField::TakeKey(const std::string& key) {
  if (key == "Return") {
    Submitted();
    return End();
  }
  if (key != "Backspace" || _text.empty()) return;
  std::string text = _text;
  while (!BeginsCharacter(text.back())) text.pop_back();
  text.pop_back();
  SetText(std::move(text));
  Changed();
}

// _showsCaret keeps what was drawn last, so OnUpdate redraws just when the half second turns.
void TextField::Show() {
  _showsCaret = _isWriting && std::fmod(GameTime::RealNow(), 1.0) < 0.5;
  if (_view) _view->SetText(_text + (_showsCaret ? "|" : ""));
  if (_hint) _hint->SetActive(_text.empty() && !_isWriting);
}

}  // namespace Engine
