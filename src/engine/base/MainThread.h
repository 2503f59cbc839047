#pragma once

#include <functional>

namespace Engine {

// Work for the main thread, from any other. It runs at the start of the next frame, in the order of posting.
class MainThread {
 public:
  static void Post(std::function<void()> action);
  static bool Is();  // whether the caller runs on it
  static void RunPosted();
};

}  // namespace Engine
