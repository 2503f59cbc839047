#pragma once

#include <memory>
#include <string>

#include "engine/base/Event.h"
#include "engine/base/Vec2.h"

struct SDL_Window;
union SDL_Event;

namespace Engine {

struct Sprite;

// The game's window. Tells Input and Screen what happens to it.
class Window {
 public:
  static constexpr Vec2 DesignSize{1170, 2532};

  // Of that size, or of its shape and as large as the desktop allows. Null, and an entry in the log, where none can be
  // opened.
  static std::unique_ptr<Window> Open(const std::string& title, Vec2 size = DesignSize);
  ~Window();
  Window(const Window&) = delete;
  Window& operator=(const Window&) = delete;

  void SetIcon(const Sprite& icon);  // for the task bar and the window's frame

  // Hands on everything that has happened since the last call. Answers false once the system ends the program.
  bool TakeEvents();
  void ShowAgain();  // when it is minimised
  // Shows what was drawn; waits for the display where it can.
  void Present();

  Event<> CloseClicked;  // the window stays open
  Event<bool> FocusChanged;
  Event<bool> VisibilityChanged;  // false: minimised

 private:
  explicit Window(SDL_Window* window) : _window(window) {}

  void Take(const SDL_Event& event);
  void MeasureScreen();
  Vec2 PixelOf(float x, float y) const;  // of a point that the desktop gives, y downwards

  SDL_Window* _window;
  void* _context = nullptr;
  float _pixelsPerPoint = 1;  // some desktops count in larger units than pixels
  bool _isOpen = true;
};

}  // namespace Engine
