#pragma once

#include <functional>

namespace Foundation {

// Work for the main thread and for the thread pool. New code takes Engine::MainThread and Engine::ThreadPool.
class Loom {
 public:
  static void Initialize();

  // Runs the action on the main thread: at the start of the next frame, in the order of queueing, or after a delay
  // in seconds of game time. Only the main thread may ask for a delay.
  static void QueueOnMainThread(std::function<void()> action, float delay = 0);

  // Runs the action on the thread pool; waits while 8 others run.
  static void RunAsync(std::function<void()> action);
};

}  // namespace Foundation
