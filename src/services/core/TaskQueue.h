#pragma once

#include <condition_variable>
#include <deque>
#include <functional>
#include <mutex>

namespace Services {

// Runs jobs one at a time on the thread pool, in the order in which they came. A job may wait for other threads; one
// that throws is reported and the next one runs.
class TaskQueue {
 public:
  using TaskQueueRunnable = std::function<void()>;

  TaskQueue() = default;
  ~TaskQueue();  // waits for the jobs; as the last member of its owner it keeps the others alive for them
  TaskQueue(const TaskQueue&) = delete;
  TaskQueue& operator=(const TaskQueue&) = delete;

  void Run(TaskQueueRunnable job);

 private:
  void OnRunning();

  std::mutex _lock;
  std::condition_variable _isIdle;
  std::deque<TaskQueueRunnable> _runnables;
  bool _isRunning = false;
};

}  // namespace Services
