#pragma once

#include <string>

#include "engine/base/Delegate.h"
#include "engine/base/Provided.h"

namespace Engine {

// Opens web pages outside the game.
class WebPages : public Provided<WebPages> {
 public:
  // In the desktop's browser: an http or https address, or the file name of a page that ships with the game,
  // "terms.html", in the player's language or else in English. Anything else fails, and so does a desktop without a
  // browser.
  virtual void Open(const std::string& address, Action failed = {});
};

}  // namespace Engine
