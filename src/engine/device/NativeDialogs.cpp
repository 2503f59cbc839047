/*
 * Logs the dialog and posts its answer: Unseen if there is one, otherwise the press, if given.
 */
#include "engine/device/NativeDialogs.h"

#include "engine/base/Log.h"
#include "engine/base/MainThread.h"

namespace Engine {

void NativeDialogs::Show(const NativeDialog& dialog, Action pressed) {
  Log::Info(dialog.Title + ": " + dialog.Message + " [" + dialog.Button + "]");
  if (dialog.Unseen) pressed = dialog.Unseen;
  if (pressed) MainThread::Post(std::move(pressed));
}

}  // namespace Engine
