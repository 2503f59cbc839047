/*
 * Loads libX11 while running and swaps its error handler; the destructor puts the old one back
 * before it lets the library go.
 */
#include "engine/window/ExpectedXErrors.h"

#include <SDL.h>

namespace Engine {

ExpectedXErrors::ExpectedXErrors() : _x11(SDL_LoadObject("libX11.so.6")) {
  if (!_x11) return;
  _setHandler = reinterpret_cast<SetHandler>(SDL_LoadFunction(_x11, "XSetErrorHandler"));
  _before = _setHandler([](void*, void*) { return 0; });
}

ExpectedXErrors::~ExpectedXErrors() {
  if (!_x11) return;
  _setHandler(_before);
  SDL_UnloadObject(_x11);
}

}  // namespace Engine
