/*
 * Opens an SDL window with an OpenGL ES 2 context and turns SDL's events into calls on Input and
 * events of its own. Open makes the context, gives it to Graphics and measures the screen. After
 * that TakeEvents empties SDL's queue through Take, and Present shows what was drawn. Positions
 * leave here in pixels counted from the bottom left, whether they came from the mouse or a finger.
 */
#include "engine/window/Window.h"

#include <SDL.h>

#include <algorithm>
#include <cstdlib>
#include <string_view>

#include "engine/base/Log.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Screen.h"
#include "engine/draw/Sprite.h"
#include "engine/input/Input.h"
#include "engine/window/ExpectedXErrors.h"

namespace Engine {
namespace {

// Of the desktop's height, so that title bar and panels stay visible.
constexpr float LargestPart = 0.9f;

// SDL falls back on drivers that show nothing.
bool HasDesktop() {
  // Null when no video driver is running.
  const char* driver = SDL_GetCurrentVideoDriver();
  return driver && std::string_view(driver) != "offscreen" && std::string_view(driver) != "dummy";
}

SDL_Window* OpenShaped(const std::string& title, Vec2 size) {
  SDL_Rect desktop{0, 0, 1170, 2532};
  SDL_GetDisplayUsableBounds(0, &desktop);
  // One scale for both sides keeps the shape, and 1 as the upper bound never enlarges. A size of
  // 1170 x 2532 on a usable 1920 x 1080 gives 1080 * 0.9 / 2532, about 0.38, so a window about 449
  // wide and 972 high.
  const float scale = std::min({1.0f, desktop.w / size.X, desktop.h * LargestPart / size.Y});
  const auto open = [&](const char* isThroughEgl) {
    SDL_SetHint(SDL_HINT_VIDEO_X11_FORCE_EGL, isThroughEgl);
    return SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                            static_cast<int>(size.X * scale), static_cast<int>(size.Y * scale),
                            SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
  };
  // With GLX a software driver shares its pictures with the desktop; through EGL it sends each of them.
  SDL_Window* window = open("0");
  return window ? window : open("1");
}

// By the letter on the key. Layouts without Latin letters have it in its usual place as well.
const char* NameOfKey(const SDL_Keysym& key) {
  // Keys without a character, such as arrows, carry the mask and have names of their own. The
  // Cyrillic letter on the A key has sym 1092, so its place is asked instead and gives "A".
  const bool isLatin = key.sym < 128 || (key.sym & SDLK_SCANCODE_MASK);
  return isLatin ? SDL_GetKeyName(key.sym) : SDL_GetScancodeName(key.scancode);
}

}  // namespace

std::unique_ptr<Window> Window::Open(const std::string& title, Vec2 size) {
  // Otherwise a touch would come a second time as a mouse click.
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
  SDL_SetHint(SDL_HINT_APP_NAME, title.c_str());
  SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");  // a desktop with the game open may still lock itself
  // Wayland tells no program that its window is minimised, and some desktops draw no frame there.
  if (std::getenv("DISPLAY")) SDL_SetHint(SDL_HINT_VIDEODRIVER, "x11,wayland,KMSDRM,offscreen");
  const bool isStarted = SDL_InitSubSystem(SDL_INIT_VIDEO) == 0;
  // Stays until the function returns, so it covers the making of both window and context. Declared
  // before the window, it also outlives one that is given up.
  const ExpectedXErrors driverFaults;
  std::unique_ptr<Window> window;
  if (isStarted && !HasDesktop()) {
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    // Gives the warning below its reason, as SDL itself started without an error.
    SDL_SetError("there is no desktop");
  } else if (SDL_WasInit(SDL_INIT_VIDEO)) {
    // These must be set before the window is created, since they decide what kind it is.
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 2);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
    if (SDL_Window* opened = OpenShaped(title, size)) {
      // Owned before the context is made: if that fails, the destructor still closes the window.
      window.reset(new Window(opened));
      window->_context = SDL_GL_CreateContext(opened);
    }
  }
  if (!window || !window->_context) {
    // Read while the window still exists, before its closing can change SDL's error.
    Log::Warn(std::string("No window can be opened: ") + SDL_GetError());
    return nullptr;
  }
  // Needs a current context, which SDL_GL_CreateContext has just made. With 1, each swap waits for
  // the display.
  SDL_GL_SetSwapInterval(1);
  Graphics::Instance().TakeCurrent();
  window->MeasureScreen();
  Screen::Instance().Fit();
  return window;
}

Window::~Window() {
  // First, while the context still exists. Without a context, Open never came to TakeCurrent.
  if (_context) Graphics::Instance().Close();
  SDL_GL_DeleteContext(_context);
  SDL_DestroyWindow(_window);
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

void Window::SetIcon(const Sprite& icon) {
  Pixels pixels = icon.Page->Read().Cut(static_cast<int>(icon.X), static_cast<int>(icon.Y),
                                        static_cast<int>(icon.Width), static_cast<int>(icon.Height));
  // The surface only points at the bytes of pixels, which must stay until it is freed. A row has 4
  // bytes per pixel, so 64 pixels take 256.
  SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(pixels.Bytes.data(), pixels.Width, pixels.Height, 32,
                                                            pixels.Width * 4, SDL_PIXELFORMAT_RGBA32);
  SDL_SetWindowIcon(_window, surface);
  SDL_FreeSurface(surface);
}

void Window::MeasureScreen() {
  int points = 0;
  int width = 0;
  int height = 0;
  SDL_GetWindowSize(_window, &points, nullptr);
  SDL_GL_GetDrawableSize(_window, &width, &height);
  // On a dense display 2340 pixels over 1170 points give 2. Width alone decides, for both
  // directions.
  _pixelsPerPoint = points > 0 ? static_cast<float>(width) / static_cast<float>(points) : 1;
  Screen::Instance().SetPixelSize(width, height);
}

Vec2 Window::PixelOf(float x, float y) const {
  // SDL counts y downwards, the screen upwards: with 2 pixels per point and a height of 2000, the
  // point (100, 300) becomes (200, 1400).
  return {x * _pixelsPerPoint, Screen::Instance().PixelSize().Y - y * _pixelsPerPoint};
}

bool Window::TakeEvents() {
  SDL_Event event;
  while (SDL_PollEvent(&event)) Take(event);
  // Once SDL_QUIT has come, this stays false.
  return _isOpen;
}

void Window::Take(const SDL_Event& event) {
  Input& input = Input::Instance();
  const Vec2 pixels = Screen::Instance().PixelSize();
  // Fingers come as parts of the window from 0 to 1, again from the top: a y of 0.25 lies at three
  // quarters of the height.
  const auto touch = [&] { return Vec2{event.tfinger.x, 1 - event.tfinger.y} * pixels; };
  // The mouse is pointer 0, fingers follow.
  const auto finger = [&] { return static_cast<int>(event.tfinger.fingerId % 16) + 1; };
  // Means something only in the two cases of mouse buttons.
  const bool isLeft = event.button.button == SDL_BUTTON_LEFT;
  switch (event.type) {
    case SDL_QUIT: _isOpen = false; break;
    case SDL_MOUSEMOTION:
      input.Move(PixelOf(static_cast<float>(event.motion.x), static_cast<float>(event.motion.y)));
      break;
    case SDL_MOUSEBUTTONDOWN:
      if (isLeft) input.Press(PixelOf(static_cast<float>(event.button.x), static_cast<float>(event.button.y)));
      break;
    case SDL_MOUSEBUTTONUP:
      if (isLeft) input.Release(PixelOf(static_cast<float>(event.button.x), static_cast<float>(event.button.y)));
      break;
    case SDL_MOUSEWHEEL: {
      constexpr float Notch = 2.5f;  // world units, about a row of a list
      const Vec2 notches{event.wheel.preciseX, event.wheel.preciseY};
      int x = 0;
      int y = 0;
      SDL_GetMouseState(&x, &y);  // it may not have moved since a finger's touch
      // The sign is turned: one notch with y 1 at 40 pixels per unit scrolls by 1 * -2.5 * 40 =
      // -100 pixels.
      input.Scroll(PixelOf(static_cast<float>(x), static_cast<float>(y)),
                   notches * -Notch * Screen::Instance().PixelsPerUnit());
      break;
    }
    case SDL_FINGERDOWN: input.Press(touch(), finger()); break;
    case SDL_FINGERMOTION: input.Move(touch(), finger()); break;
    case SDL_FINGERUP: input.Release(touch(), finger()); break;
    case SDL_TEXTINPUT: input.Type(event.text.text); break;
    case SDL_KEYDOWN: input.PressKey(NameOfKey(event.key.keysym)); break;
    case SDL_KEYUP: input.ReleaseKey(NameOfKey(event.key.keysym)); break;
    case SDL_WINDOWEVENT:
      switch (event.window.event) {
        case SDL_WINDOWEVENT_CLOSE:
          // Left in the queue, it would set _isOpen to false whatever the handlers of CloseClicked
          // decide.
          SDL_FlushEvent(SDL_QUIT);  // comes with that of the last window
          CloseClicked();
          break;
        case SDL_WINDOWEVENT_SIZE_CHANGED: MeasureScreen(); break;
        case SDL_WINDOWEVENT_FOCUS_GAINED: FocusChanged(true); break;
        case SDL_WINDOWEVENT_FOCUS_LOST: FocusChanged(false); break;
        case SDL_WINDOWEVENT_MINIMIZED: VisibilityChanged(false); break;
        case SDL_WINDOWEVENT_RESTORED: VisibilityChanged(true); break;
        default: break;
      }
      break;
    default: break;
  }
}

void Window::ShowAgain() {
  if (SDL_GetWindowFlags(_window) & SDL_WINDOW_MINIMIZED) SDL_RestoreWindow(_window);
}

void Window::Present() {
  // Without a new drawing the last picture stays, and there is no wait for the display either.
  if (Screen::Instance().IsDrawn()) SDL_GL_SwapWindow(_window);
}

}  // namespace Engine
