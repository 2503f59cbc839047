#include "app/dialogs/DialogView.h"

#include "engine/base/Log.h"
#include "engine/device/NativeDialogs.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"

using namespace Engine;

namespace App {

namespace {
constexpr float AroundMessage = 5.2f;  // title, button and the edges of the screen
constexpr double AnswerPatience = 3;   // seconds
}  // namespace

void DialogView::Show(const NativeDialog& dialog, Engine::Action pressed) {
  _pressed = std::move(pressed);
  _unseen = dialog.Unseen;
  _title->SetText(dialog.Title);
  _message->Show(dialog.Message, Screen::Instance().View().Height - AroundMessage);
  _button->SetText(dialog.Button);
  _window->Arrange();
  if (!Screen::Instance().IsDrawing()) StartRoutine(CloseAlone());
}

// Without a window there is nobody to wait for. A script has the time to press the button itself.
Routine DialogView::CloseAlone() {
  co_await RealSeconds(AnswerPatience);
  Log::Info("Nobody is there to press \"" + _button->Text() + "\"");
  if (_unseen) _pressed = _unseen;
  OnButtonClicked();
}

void DialogView::OnButtonClicked() {
  const auto pressed = std::exchange(_pressed, nullptr);
  Owner()->SetActive(false);
  Owner()->Destroy();
  if (pressed) pressed();
}

void DialogView::Describe(TypeBuilder<DialogView>& type) {
  using T = DialogView;
  type.Members<&T::_window, &T::_title, &T::_message, &T::_button, &T::OnButtonClicked>();
}

}  // namespace App
