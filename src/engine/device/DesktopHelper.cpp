#include "engine/device/DesktopHelper.h"

#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <thread>

#include "engine/base/Log.h"
#include "engine/base/MainThread.h"
#include "engine/base/ThreadPool.h"

namespace Engine {

namespace {

void Tell(const Action& failed) {
  if (failed) MainThread::Post(failed);
}

// A program that runs for longer has done what it was started for, whatever becomes of it later.
void Watch(pid_t process, const Action& failed) {
  constexpr auto longestFailure = std::chrono::seconds(30);
  const auto start = std::chrono::steady_clock::now();
  int status = 0;
  waitpid(process, &status, 0);
  if (status != 0 && std::chrono::steady_clock::now() - start < longestFailure) Tell(failed);
}

}  // namespace

void DesktopHelper::Run(std::vector<std::string> words, Action failed) {
  ThreadPool::Run([words = std::move(words), failed = std::move(failed)]() mutable {
    std::vector<char*> arguments;
    for (std::string& word : words) arguments.push_back(word.data());
    arguments.push_back(nullptr);
    pid_t process = 0;
    if (posix_spawnp(&process, arguments[0], nullptr, nullptr, arguments.data(), environ) != 0) {
      Log::Warn("There is no program " + words[0]);
      return Tell(failed);
    }
    // Not on the pool, whose work the game's end waits for: a browser may outlive the game.
    std::thread(&Watch, process, std::move(failed)).detach();
  });
}

}  // namespace Engine
