#pragma once

#include "app/dialogs/LinkedText.h"
#include "engine/text/TextView.h"
#include "kit/component/PopupWindow.h"

namespace Engine {
struct NativeDialog;
}

namespace App {

// A dialog of the phone: title, text and one button as the only way out.
class DialogView : public Engine::Component {
 public:
  void Show(const Engine::NativeDialog& dialog, Engine::Action pressed);
  static void Describe(Engine::TypeBuilder<DialogView>& type);

 private:
  void OnButtonClicked();
  Engine::Routine CloseAlone();

  Engine::Ref<PopupWindow> _window;
  Engine::Ref<Engine::TextView> _title;
  Engine::Ref<LinkedText> _message;
  Engine::Ref<Engine::TextView> _button;
  Engine::Action _pressed;
  Engine::Action _unseen;
};

}  // namespace App
