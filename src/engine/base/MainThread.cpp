#include "engine/base/MainThread.h"

#include <mutex>
#include <thread>
#include <vector>

#include "engine/base/Log.h"

namespace Engine {

namespace {
const std::thread::id MainId = std::this_thread::get_id();  // statics are made on the main thread
std::mutex PostedLock;
auto& Posted = *new std::vector<std::function<void()>>;  // stays for those who post while the program ends
}  // namespace

void MainThread::Post(std::function<void()> action) {
  std::scoped_lock lock(PostedLock);
  Posted.push_back(std::move(action));
}

bool MainThread::Is() { return std::this_thread::get_id() == MainId; }

void MainThread::RunPosted() {
  std::vector<std::function<void()>> actions;
  {
    std::scoped_lock lock(PostedLock);
    actions.swap(Posted);
  }
  for (const auto& action : actions) Guarded("posted action", action);
}

}  // namespace Engine
