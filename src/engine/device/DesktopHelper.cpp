#include "engine/device/DesktopHelper.h"

#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <thread>

#include "engine/base/Log.h"
#include "engine/base/ThreadPool.h"

namespace Engine {

void DesktopHelper::Run(std::vector<std::string> words) {
  ThreadPool::Run([words = std::move(words)]() mutable {
    std::vector<char*> arguments;
    for (std::string& word : words) arguments.push_back(word.data());
    arguments.push_back(nullptr);
    pid_t process = 0;
    if (posix_spawnp(&process, arguments[0], nullptr, nullptr, arguments.data(), environ) != 0) {
      return Log::Warn("There is no program " + words[0]);
    }
    // Not on the pool, whose work the game's end waits for: a browser may outlive the game.
    std::thread([process] { waitpid(process, nullptr, 0); }).detach();
  });
}

}  // namespace Engine
