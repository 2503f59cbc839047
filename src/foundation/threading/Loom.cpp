#include "foundation/threading/Loom.h"

#include <algorithm>
#include <atomic>
#include <chrono>
#include <memory>
#include <mutex>
#include <thread>
#include <vector>

#include "engine/base/Delegate.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/GameTime.h"
#include "engine/base/MainThread.h"
#include "engine/base/ThreadPool.h"
#include "foundation/log/LogManager.h"

namespace Foundation {

namespace {

constexpr int MaxThreads = 8;
std::atomic<int> NumThreads = 0;

void RunLogged(const std::function<void()>& action) {
  LogManager::Guard("InvalidCatch:", LogModules::Utils, FatalLevel::P2, action);
}

// The actions that wait for a moment of the game's time.
class DelayedActions {
 public:
  static DelayedActions& Instance() {
    static auto* actions = new DelayedActions;
    return *actions;
  }

  void Add(std::function<void()> action, float delay) {
    _waiting.push_back({Engine::GameTime::Now() + delay, std::move(action)});
  }

 private:
  struct Item {
    double Due;
    std::function<void()> Action;
  };

  DelayedActions() {
    Engine::FrameLoop::Instance().At(Engine::FramePhase::Update).Add(Engine::Bind(this, &DelayedActions::Step));
  }

  // A failing action ends the batch.
  void Step() {
    const auto isWaiting = [now = Engine::GameTime::Now()](const Item& item) { return item.Due > now; };
    const auto firstDue = std::stable_partition(_waiting.begin(), _waiting.end(), isWaiting);
    const std::vector<Item> due(firstDue, _waiting.end());
    _waiting.erase(firstDue, _waiting.end());
    for (const Item& item : due) item.Action();
  }

  std::vector<Item> _waiting;
};

}  // namespace

void Loom::Initialize() { DelayedActions::Instance(); }

void Loom::QueueOnMainThread(std::function<void()> action, float delay) {
  if (delay != 0) {
    DelayedActions::Instance().Add(std::move(action), delay);
  } else {
    Engine::MainThread::Post([action = std::move(action)] { RunLogged(action); });
  }
}

void Loom::RunAsync(std::function<void()> action) {
  while (NumThreads >= MaxThreads) std::this_thread::sleep_for(std::chrono::milliseconds(100));
  ++NumThreads;
  Engine::ThreadPool::Run([action = std::move(action)] {
    Engine::Guarded("Loom", [&] { RunLogged(action); });
    --NumThreads;
  });
}

}  // namespace Foundation
