#pragma once

#include <string>

#include "engine/base/Delegate.h"
#include "engine/base/Provided.h"

namespace Engine {

struct NativeDialog {
  std::string Title;
  std::string Message;  // may hold links: <a href="...">...</a>
  std::string Button;
  Action Unseen = {};  // in place of the press, where nobody is there to give an answer
};

// Dialogs of the phone itself, with one button as the only way out.
class NativeDialogs : public Provided<NativeDialogs> {
 public:
  // The desktop has none: the message goes to the log, and nobody has seen it.
  virtual void Show(const NativeDialog& dialog, Action pressed);
};

}  // namespace Engine
