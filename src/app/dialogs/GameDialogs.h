#pragma once

#include "engine/base/Tracked.h"
#include "engine/device/NativeDialogs.h"

namespace App {

class DialogView;

// Draws the phone's dialogs in the game, above everything else. Without a window a dialog that nothing taps closes
// after 3 seconds.
class GameDialogs : public Engine::NativeDialogs {
 public:
  // Makes the dialogs and the developers' panels known to templates, and answers for the phone from now on.
  static void Register();
  static bool IsOpen();  // one waits for its button

  void Show(const Engine::NativeDialog& dialog, Engine::Action pressed) override;

 private:
  static Engine::Ref<DialogView> _last;
};

}  // namespace App
