#pragma once

namespace Engine {

// X11 ends the program at the first error that nobody expects, and a broken OpenGL driver makes some. While this object
// lives they only fail what was asked for.
class ExpectedXErrors {
 public:
  ExpectedXErrors();
  ~ExpectedXErrors();
  ExpectedXErrors(const ExpectedXErrors&) = delete;
  ExpectedXErrors& operator=(const ExpectedXErrors&) = delete;

 private:
  using Handler = int (*)(void* display, void* error);
  using SetHandler = Handler (*)(Handler);

  void* _x11;  // null on a desktop without it
  SetHandler _setHandler = nullptr;
  Handler _before = nullptr;
};

}  // namespace Engine
