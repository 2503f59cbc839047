#include "foundation/threading/LoopThread.h"

#include "engine/base/Log.h"
#include "foundation/log/LogManager.h"
#include "foundation/pattern/TypeName.h"
#include "foundation/threading/ThreadIds.h"

namespace Foundation {

void Loop::Add(std::function<void()> action) {
  {
    std::lock_guard lock(_lock);
    _messageQueue.push_back(std::move(action));
    _isSet = true;
  }
  _posted.notify_one();
}

void Loop::Prepare() {
  std::unique_lock lock(_lock);
  _posted.wait(lock, [this] { return _isSet; });
  _isSet = false;
}

bool Loop::Execute() {
  std::function<void()> action;
  {
    std::lock_guard lock(_lock);
    if (_messageQueue.empty()) return false;
    action = std::move(_messageQueue.front());
    _messageQueue.pop_front();
  }
  LogManager::Guard("LoopThread Execute Failed", LogModules::Utils, FatalLevel::P2, [&] {
    if (action) action();
  });
  return true;
}

LoopThread::~LoopThread() { Exit(); }

void LoopThread::Start() {
  _needExit = false;
  _loop = std::make_shared<Loop>();
  _handler = std::make_unique<Handler>(_loop);
  _thread = std::thread([this, name = NameOf(typeid(*this))] {
    // The log itself may fail; nothing may leave the thread.
    Engine::Guarded(name, [&] { Run(name); });
  });
}

void LoopThread::Exit() {
  if (!_thread.joinable()) return;
  _needExit = true;
  _loop->Add(nullptr);  // wakes it
  if (_thread.get_id() == std::this_thread::get_id()) {
    _thread.detach();
  } else {
    _thread.join();
  }
}

void LoopThread::Run(const std::string& name) {
  LogManager::LogInfo("LoopThread " + name + "-" + std::to_string(CurrentThreadId()) + " Start");
  while (!_needExit) {
    _loop->Prepare();
    while (!_needExit) {
      try {
        if (!_loop->Execute()) break;
      } catch (...) {
        Engine::Guarded(name, [] {
          LogManager::LogFatal("Looper里产生了未捕获异常，但我们仍需继续Loop", std::current_exception(),
                               LogModules::Utils, FatalLevel::P2);
        });
      }
    }
  }
}

}  // namespace Foundation
