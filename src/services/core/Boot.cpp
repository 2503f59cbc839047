#include "services/core/Boot.h"

#include "foundation/log/LogManager.h"

namespace Services {

void Boot::Post(std::function<void()> action) {
  std::lock_guard lock(_lock);
  _runnables.push_back(std::move(action));
}

std::function<void()> Boot::Next() {
  std::lock_guard lock(_lock);
  if (_runnables.empty()) return nullptr;
  std::function<void()> action = std::move(_runnables.front());
  _runnables.pop_front();
  return action;
}

Engine::Routine Boot::StartRunnable() {
  for (;;) {
    while (const std::function<void()> action = Next()) {
      Foundation::LogManager::Guard("[Logic] a posted action failed", std::nullopt, Foundation::FatalLevel::P2, action);
    }
    co_await Engine::NextFrame();
  }
}

}  // namespace Services
