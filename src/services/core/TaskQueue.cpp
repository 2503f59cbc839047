#include "services/core/TaskQueue.h"

#include "engine/base/ThreadPool.h"
#include "foundation/log/LogManager.h"

namespace Services {

TaskQueue::~TaskQueue() {
  std::unique_lock lock(_lock);
  _isIdle.wait(lock, [this] { return !_isRunning; });
}

void TaskQueue::Run(TaskQueueRunnable job) {
  std::lock_guard lock(_lock);
  _runnables.push_back(std::move(job));
  if (_isRunning) return;
  _isRunning = true;
  Engine::ThreadPool::Run([this] { OnRunning(); });
}

void TaskQueue::OnRunning() {
  using Foundation::LogManager;
  for (;;) {
    TaskQueueRunnable job;
    {
      std::lock_guard lock(_lock);
      if (_runnables.empty()) {
        _isRunning = false;
        _isIdle.notify_all();
        return;
      }
      job = std::move(_runnables.front());
      _runnables.pop_front();
    }
    LogManager::Guard("[Logic] a job failed", std::nullopt, Foundation::FatalLevel::P2, job);
  }
}

}  // namespace Services
