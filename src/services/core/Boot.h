#pragma once

#include <deque>
#include <mutex>

#include "foundation/pattern/Singleton.h"
#include "services/core/Router.h"

namespace Services {

// The bus of this process: the router that all services are registered on, and work for the main thread.
class Boot : public Router, public Foundation::Singleton<Boot> {
 public:
  // From any thread. It runs on the main thread, in the frame that finds it.
  void Post(std::function<void()> action);
  Engine::Routine StartRunnable();  // runs what was posted, frame by frame, without end

 private:
  std::function<void()> Next();  // empty when there is none

  std::mutex _lock;
  std::deque<std::function<void()>> _runnables;
};

}  // namespace Services
