#pragma once

#include <functional>

namespace Engine {

// Runs short work beside the main thread. An action that blocks holds up no other: when no thread is idle,
// the pool grows. A failing action is logged.
class ThreadPool {
 public:
  static void Run(std::function<void()> action);

  static bool IsIdle();

  // Waits until all that was given so far has ended. Call it before the process ends.
  static void Finish();
};

}  // namespace Engine
