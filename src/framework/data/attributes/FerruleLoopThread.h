#pragma once

#include <functional>

#include "foundation/threading/LoopThread.h"

namespace Framework {

// The thread that writes asynchronous saves.
class FerruleLoopThread : public Foundation::LoopThread {
 public:
  FerruleLoopThread() { Start(); }
  ~FerruleLoopThread() override { Exit(); }
  void Post(std::function<void()> job) { PostHandler()->Post(std::move(job)); }
};

}  // namespace Framework
