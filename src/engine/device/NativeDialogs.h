#pragma once

#include <functional>
#include <string>

#include "engine/base/Provided.h"

namespace Engine {

struct NativeDialog {
  std::string Title;
  std::string Message;  // may hold links: <a href="...">...</a>
  std::string Button;
};

// Dialogs of the phone itself, with one button as the only way out.
class NativeDialogs : public Provided<NativeDialogs> {
 public:
  // The desktop has none: the message goes to the log and the button counts as pressed in the next frame.
  virtual void Show(const NativeDialog& dialog, std::function<void()> pressed);
};

}  // namespace Engine
