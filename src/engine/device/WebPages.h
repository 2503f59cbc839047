#pragma once

#include <string>

#include "engine/base/Provided.h"

namespace Engine {

// Opens web pages outside the game.
class WebPages : public Provided<WebPages> {
 public:
  // In the desktop's browser. False for anything but an http or https address.
  virtual bool Open(const std::string& url);
};

}  // namespace Engine
