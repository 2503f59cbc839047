#pragma once

#include <atomic>
#include <condition_variable>
#include <deque>
#include <functional>
#include <memory>
#include <mutex>
#include <thread>

namespace Foundation {

// The actions posted to a worker thread, first come first served.
class Loop {
 public:
  void Add(std::function<void()> action);
  // Waits until something was added since the last wait.
  void Prepare();
  // Runs the next action; false when there is none. A failing action is logged.
  bool Execute();

 private:
  std::mutex _lock;
  std::condition_variable _posted;
  std::deque<std::function<void()>> _messageQueue;
  bool _isSet = false;
};

// The posting end of a loop, for any thread.
class Handler {
 public:
  explicit Handler(std::shared_ptr<Loop> loop) : _loop(std::move(loop)) {}
  void Post(std::function<void()> action) { _loop->Add(std::move(action)); }

 private:
  std::shared_ptr<Loop> _loop;
};

// Base of a worker thread that runs posted actions one at a time, in the order of posting. A derived class sets up
// its state, calls Start once and posts through PostHandler; state that only posted actions touch needs no lock.
class LoopThread {
 public:
  LoopThread() = default;
  virtual ~LoopThread();
  LoopThread(const LoopThread&) = delete;
  LoopThread& operator=(const LoopThread&) = delete;

  void Start();
  // Ends the worker after the action that runs now; queued ones are dropped.
  void Exit();

 protected:
  Handler* PostHandler() const { return _handler.get(); }  // null until Start

 private:
  void Run(const std::string& name);

  std::atomic<bool> _needExit = false;
  std::unique_ptr<Handler> _handler;
  std::shared_ptr<Loop> _loop;
  std::thread _thread;
};

}  // namespace Foundation
