#pragma once

#include <string>

#include "engine/device/PhoneService.h"

namespace Engine {

// Opens web pages outside the game.
class WebPages : public PhoneService<WebPages> {
 public:
  // In the desktop's browser. False for anything but an http or https address.
  virtual bool Open(const std::string& url);
};

}  // namespace Engine
