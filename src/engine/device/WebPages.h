#pragma once

#include <string>

#include "engine/base/Delegate.h"
#include "engine/base/Provided.h"

namespace Engine {

// Opens web pages outside the game.
class WebPages : public Provided<WebPages> {
 public:
  // In the desktop's browser. Anything but an http or https address fails, and so does a desktop without a browser.
  virtual void Open(const std::string& address, Action failed = {});
};

}  // namespace Engine
