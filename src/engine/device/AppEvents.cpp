/*
 * Keeps the state of the application and tells listeners when it changes.
 */
#include "engine/device/AppEvents.h"

#include <utility>

namespace Engine {

AppEvents& AppEvents::Instance() {
  static AppEvents* events = new AppEvents;
  return *events;
}

void AppEvents::SetVisible(bool isVisible) {
  // The new state is stored first, so listeners who ask already see it.
  if (std::exchange(_isVisible, isVisible) != isVisible) VisibilityChanged.CallGuarded("visibility changed", isVisible);
}

void AppEvents::SetFocus(bool hasFocus) {
  if (std::exchange(_hasFocus, hasFocus) != hasFocus) FocusChanged.CallGuarded("focus changed", hasFocus);
}

void AppEvents::Close() {
  bool isHeld = false;
  // Listeners share isHeld by reference; one that sets it keeps the game open.
  Closing.CallGuarded("closing", isHeld);
  if (!isHeld) _isClosed = true;
}

void AppEvents::Quit() {
  if (_isQuitting) return;
  // Comes before the flag, so listeners going to the background still find IsQuitting false.
  SetVisible(false);
  _isQuitting = true;
  Quitting.CallGuarded("quitting");
}

void AppEvents::Restart() {
  _isClosed = _isQuitting = false;
  SetVisible(true);
}

}  // namespace Engine
