#pragma once

#include "engine/base/Event.h"

namespace Engine {

// What becomes of the application as a whole. The owner of the window reports it on the main thread.
class AppEvents {
 public:
  static AppEvents& Instance();

  Event<bool> FocusChanged;       // true: gained
  Event<bool> VisibilityChanged;  // false: the window was minimised, so the game is in the background
  // The player wants to close the game. Whoever has to ask first holds it, and calls Close again after the answer.
  Event<bool& /*isHeld*/> Closing;
  Event<> Quitting;

  // Whether a level is open; the shell keeps it up to date.
  bool IsInGameScene() const { return _isInGameScene; }
  void SetInGameScene(bool isInGameScene) { _isInGameScene = isInGameScene; }

  bool IsVisible() const { return _isVisible; }
  bool HasFocus() const { return _hasFocus; }

  bool IsClosed() const { return _isClosed; }  // the game ends with this frame
  bool IsQuitting() const { return _isQuitting; }

  // Each tells the listeners only of a change.
  void SetVisible(bool isVisible);
  void SetFocus(bool hasFocus);
  void Close();    // unless somebody holds it
  void Quit();     // goes to the background first, as on a phone
  void Restart();  // for tests that close or quit the game

 private:
  bool _isInGameScene = false;
  bool _isVisible = true;
  bool _hasFocus = true;
  bool _isClosed = false;
  bool _isQuitting = false;
};

}  // namespace Engine
