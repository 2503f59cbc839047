#pragma once

#include <functional>

namespace Engine {

// A second connection to the graphics driver, for other threads than the main one. Both see the same textures, so a
// large picture can be made beside the frames.
class SharedDriver {
 public:
  // Main thread, while its own connection is current.
  static void Open();
  static void Close();

  // Calls `work` on this thread, where it may use textures; others wait meanwhile. Answers false, and calls nothing,
  // when there is no driver, or none that can be shared.
  static bool Use(const std::function<void()>& work);
};

}  // namespace Engine
